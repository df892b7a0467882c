import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useReloadOnReturn } from '@/core/loading/useReloadOnReturn';
import { dailyHealthRepository } from './dailyHealthRepository';

type Held = {
  /** Oldest first; none until they are known. */
  entries?: ReadonlyMap<DateKey, DailyEntry>;
  /** The last load failed; what was known before is still there. */
  error: boolean;
};

const byDay = (list: DailyEntry[]) => new Map(list.map((entry) => [entry.date, entry]));
const none: ReadonlyMap<DateKey, DailyEntry> = new Map();

export type DailyEntries = ReturnType<typeof useDailyEntries>;

/** All that she ever logged, by day, read again whenever the screen or the app comes into view. */
export function useDailyEntries() {
  const [{ entries, error }, setHeld] = useState<Held>(() => {
    const known = dailyHealthRepository.known();
    return { entries: known && byDay(known), error: false };
  });
  const latest = useRef(0);
  const inView = useRef(false);

  const retry = useCallback(() => {
    if (!inView.current) return;
    latest.current += 1;
    const own = latest.current;
    dailyHealthRepository.list().then(
      (list) => {
        if (own === latest.current) setHeld({ entries: byDay(list), error: false });
      },
      () => {
        if (own === latest.current) setHeld((last) => ({ ...last, error: true }));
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

  const known = entries !== undefined;
  return { entries: entries ?? none, known, loading: !known && !error, error, retry };
}
