import type { PregnancyExit } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';

/** What she has said of the end so far. Few open an app on the very day: it is asked, not assumed. */
export type ToldEnding = { reason: PregnancyExit['reason']; date?: DateKey };

/** A birth or a loss, and no mistake that she took back. */
export type Ending = PregnancyExit & { reason: 'birth' | 'ended' };

export const isEnding = (exit: PregnancyExit | null | undefined): exit is Ending =>
  exit?.reason === 'birth' || exit?.reason === 'ended';

export const endingTitles = { birth: 'تاریخ تولد نوزاد', ended: 'تاریخ پایان بارداری' };

/** Where the day of a birth or a loss is put right. */
export const endingDayPage = '/(app)/experience-switch?ending=1';

/** A mistake has no day of its own. */
export function toldExit(told: ToldEnding | undefined, today: DateKey): PregnancyExit | undefined {
  const date = told?.reason === 'correction' ? today : told?.date;
  return told && date ? { reason: told.reason, date } : undefined;
}
