import { tehranDateKey } from 'domain/dateKeys';
import { useEffect } from 'react';
import { onForegroundChange } from '@/platform/foreground';
import { useJournalDay } from './journalDay';

/**
 * Whoever comes back to the app on another day finds that day: in the morning nobody means to log
 * into the evening before. While the app stays open, midnight moves nothing under her hands.
 */
export function useNewDayOnReturn() {
  useEffect(() => {
    let cameOn = tehranDateKey();
    return onForegroundChange((active) => {
      const today = tehranDateKey();
      if (!active || today === cameOn) return;
      cameOn = today;
      useJournalDay.getState().select(today);
    });
  }, []);
}
