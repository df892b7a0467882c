import { tehranDateKey } from 'domain/dateKeys';
import { useEffect } from 'react';
import { useJournalDay } from '@/cycle/data/journalDay';
import { onForegroundChange } from '@/platform/foreground';

/**
 * Whoever comes back to the app on another day finds that day: in the morning nobody means to log
 * into the evening before. While the app stays open, midnight moves nothing under her hands.
 */
export function useNewDayOnReturn() {
  useEffect(() => {
    // By the phone's own clock, before the back end could tell the true day.
    let cameOn = useJournalDay.getInitialState().date;
    const renew = (active: boolean) => {
      const today = tehranDateKey();
      if (!active || today === cameOn) return;
      cameOn = today;
      useJournalDay.getState().select(today);
    };
    renew(true);
    return onForegroundChange(renew);
  }, []);
}
