import { useCallback, useEffect } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { getItem } from '@/platform/secureStore';
import {
  type CalendarFilters,
  cycleDisplayPreferences,
  defaultCalendarFilters,
} from './calendarFilters';
import { calendarFiltersRepository } from './calendarFiltersRepository';

/** A wish of this device, whoever is signed in. */
const showsCycleDays = async () => (await getItem('quorel.calendar.show-cycle-days')) !== 'false';

/** What the calendar shows to whoever is signed in: her stored choice, or what it is before one. */
export function useCalendarFilters() {
  const owner = useAccountStore(({ account }) => account?.profile.userId);
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const loader = useCallback(
    async () => (owner ? calendarFiltersRepository.get(owner) : null),
    [owner],
  );
  const stored = useReadingResource(loader);
  const { retry } = stored;
  useEffect(() => calendarFiltersRepository.subscribe(retry), [retry]);
  const display = useReadingResource(showsCycleDays);
  const filters: CalendarFilters = stored.data ?? {
    ...defaultCalendarFilters,
    ...cycleDisplayPreferences(answers),
    showCycleDays: display.data ?? true,
  };
  return {
    ...stored,
    filters,
    owner,
    loading: stored.loading || display.loading,
    error: stored.error || display.error,
    retry: () => {
      stored.retry();
      display.retry();
    },
  };
}
