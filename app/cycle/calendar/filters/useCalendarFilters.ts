import { useCallback, useEffect, useRef } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { useAppStore } from '@/core/appStore';
import { useReadingResource } from '@/core/useReadingResource';
import {
  type CalendarFilters,
  cycleDisplayPreferences,
  defaultCalendarFilters,
} from '@/cycle/data/calendarFilters';
import { calendarFiltersRepository } from '@/cycle/data/calendarFiltersRepository';
import { calendarDisplayRepository } from './calendarDisplayRepository';

type Source = { subscribe: (listener: () => void) => () => void };

/** Loads once more whenever the source says that something was saved. */
function useFollowed<Data>(loader: () => Promise<Data>, source: Source) {
  const resource = useReadingResource(loader);
  const retry = useRef(resource.retry);
  useEffect(() => {
    retry.current = resource.retry;
  });
  useEffect(() => source.subscribe(() => retry.current()), [source]);
  return resource;
}

export const useCalendarDisplay = () =>
  useFollowed(calendarDisplayRepository.getShowCycleDays, calendarDisplayRepository);

/** What the calendar shows to whoever is signed in: her stored choice, or what it is before one. */
export function useCalendarFilters() {
  const owner = useAccountStore(({ account }) => account?.profile.userId);
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const loader = useCallback(
    async () => (owner ? calendarFiltersRepository.get(owner) : null),
    [owner],
  );
  const stored = useFollowed(loader, calendarFiltersRepository);
  const display = useCalendarDisplay();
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
