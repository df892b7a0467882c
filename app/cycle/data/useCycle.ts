import { tehranDateKey } from 'domain/dateKeys';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useReadingResource } from '@/core/useReadingResource';
import { onForegroundChange } from '@/platform/foreground';
import { cycleJournalRepository } from './cycleJournalRepository';

const DAY_CHECK_MS = 30_000;

/** Today's cycle for a screen, renewed whenever it may have changed. */
export function useCycle() {
  const [today, setToday] = useState(tehranDateKey);
  const loader = useCallback(() => cycleJournalRepository.getSnapshot(today), [today]);
  const resource = useReadingResource(loader, cycleJournalRepository.known);
  const { retry } = resource;
  // A new day brings its own load; the day is read first so that no load asks for yesterday.
  const renew = useCallback(() => {
    setToday(tehranDateKey());
    retry();
  }, [retry]);

  useEffect(() => cycleJournalRepository.subscribe(renew), [renew]);
  useFocusEffect(renew);
  useEffect(() => {
    const timer = setInterval(() => setToday(tehranDateKey()), DAY_CHECK_MS);
    const unsubscribe = onForegroundChange((active) => {
      if (active) renew();
    });
    return () => {
      clearInterval(timer);
      unsubscribe();
    };
  }, [renew]);

  return { ...resource, retry: renew, today };
}
