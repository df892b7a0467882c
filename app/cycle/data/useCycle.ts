import { tehranDateKey } from 'domain/dateKeys';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useFocusedResource } from '@/core/useFocusedResource';
import { onForegroundChange } from '@/platform/foreground';
import { cycleJournalRepository } from './cycleJournalRepository';

const DAY_CHECK_MS = 30_000;

/** Today's cycle for a screen, renewed whenever it may have changed. */
export function useCycle() {
  const [today, setToday] = useState(tehranDateKey);
  const readDay = useCallback(() => setToday(tehranDateKey()), []);
  const loader = useCallback(() => cycleJournalRepository.getSnapshot(today), [today]);
  const resource = useFocusedResource(loader, cycleJournalRepository.known);
  const { retry } = resource;
  // A new day brings its own load; the day is read first so that no load asks for yesterday.
  const renew = useCallback(() => {
    readDay();
    retry();
  }, [readDay, retry]);

  useEffect(() => cycleJournalRepository.subscribe(renew), [renew]);
  useFocusEffect(readDay);
  useEffect(() => {
    const timer = setInterval(readDay, DAY_CHECK_MS);
    const unsubscribe = onForegroundChange((active) => {
      if (active) renew();
    });
    return () => {
      clearInterval(timer);
      unsubscribe();
    };
  }, [readDay, renew]);

  return { ...resource, retry: renew, today };
}
