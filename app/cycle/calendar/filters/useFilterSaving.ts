import { useRef, useState } from 'react';
import { report } from '@/core/loading/report';
import type { CalendarFilters } from './calendarFilters';
import { calendarFiltersRepository } from './calendarFiltersRepository';
import type { useCalendarFilters } from './useCalendarFilters';

/** Saves each change at once; the controls move when the stored filters are read again. */
export function useFilterSaving(current: ReturnType<typeof useCalendarFilters>) {
  const [outcome, setOutcome] = useState<'saving' | 'saved' | 'failed'>();
  const inFlight = useRef(false);
  const { owner, filters, loading, error, refreshing } = current;

  const save = async (change: Partial<CalendarFilters>) => {
    if (!owner || inFlight.current || loading || error || refreshing) return;
    inFlight.current = true;
    setOutcome('saving');
    try {
      await calendarFiltersRepository.set(owner, { ...filters, ...change });
      setOutcome('saved');
    } catch (failure) {
      report(failure);
      setOutcome('failed');
    }
    inFlight.current = false;
  };
  return { save, outcome, busy: outcome === 'saving' || refreshing };
}
