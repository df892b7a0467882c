import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { dailyHealthRepository } from './dailyHealthRepository';

type Held = {
  /** Oldest first. */
  entries: ReadonlyMap<DateKey, DailyEntry>;
  /** Nothing has been answered yet. */
  loading: boolean;
  /** The last load failed; what was known before is still there. */
  error: boolean;
};

export type DailyEntries = ReturnType<typeof useDailyEntries>;

/** All that she ever logged, by day, read again whenever the screen or the app comes into view. */
export function useDailyEntries() {
  const [held, setHeld] = useState<Held>({ entries: new Map(), loading: true, error: false });
  const latest = useRef(0);
  const inView = useRef(false);

  const retry = useCallback(() => {
    if (!inView.current) return;
    latest.current += 1;
    const own = latest.current;
    dailyHealthRepository.list().then(
      (list) => {
        if (own !== latest.current) return;
        const entries = new Map(list.map((entry) => [entry.date, entry]));
        setHeld({ entries, loading: false, error: false });
      },
      () => {
        if (own === latest.current) setHeld((last) => ({ ...last, loading: false, error: true }));
      },
    );
  }, []);

  useFocusEffect(
    useCallback(() => {
      inView.current = true;
      retry();
      return () => {
        inView.current = false;
        latest.current += 1;
      };
    }, [retry]),
  );

  useReloadOnReturn(retry);

  return { ...held, retry };
}
