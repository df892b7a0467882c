import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { useSyncExternalStore } from 'react';
import { onForegroundChange } from '@/platform/foreground';

const DAY_CHECK_MS = 30_000;

function checkDay(check: () => void) {
  const timer = setInterval(check, DAY_CHECK_MS);
  const unsubscribe = onForegroundChange(check);
  return () => {
    clearInterval(timer);
    unsubscribe();
  };
}

/**
 * Today, also on a screen that stays open over midnight. One that asks for the day itself while it
 * is drawn would get the first answer for ever: the compiler keeps it.
 */
export const useToday = (): DateKey => useSyncExternalStore(checkDay, tehranDateKey);
