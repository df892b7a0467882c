import { tehranDateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';

/** A moment: its ISO text or its ms. */
type Moment = string | number;

/** The moment's day and month in Tehran. */
export const assistantDate = (moment: Moment): string =>
  formatDateKey(tehranDateKey(new Date(moment)));

export const assistantDay = (moment: Moment, now: Moment = Date.now()): string =>
  tehranDateKey(new Date(moment)) === tehranDateKey(new Date(now))
    ? 'امروز'
    : assistantDate(moment);
