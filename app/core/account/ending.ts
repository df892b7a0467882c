import type { PregnancyExit } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';

/** What she has said of the end so far. Few open an app on the very day: it is asked, not assumed. */
export type ToldEnding = { reason: PregnancyExit['reason']; date?: DateKey };

export const endingTitles = { birth: 'تاریخ تولد نوزاد', ended: 'تاریخ پایان بارداری' };

/** Where the day of a birth or a loss is put right. */
export const endingDayPage = '/(app)/experience-switch?ending=1';

/** A mistake has no day of its own. */
export function toldExit(told: ToldEnding | undefined, today: DateKey): PregnancyExit | undefined {
  const date = told?.reason === 'correction' ? today : told?.date;
  return told && date ? { reason: told.reason, date } : undefined;
}
