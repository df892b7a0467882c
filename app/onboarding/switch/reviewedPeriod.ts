import type { CycleSnapshot } from 'domain/api/cycle';
import { NEW_PERIOD_GAP } from 'domain/cycle/periodStarts';
import type { PregnancyExit } from 'domain/cycle/pregnancy';
import { type DateKey, daysBetween } from 'domain/dateKeys';

type ReviewedPeriod = {
  day: DateKey | undefined;
  /** The day is kept in the calendar, and corrected there. */
  inCalendar?: boolean;
};

/** Her last period: what she told in the setup grows old once she records newer ones. */
export function reviewedPeriod(
  told: DateKey | undefined,
  cycle: Pick<CycleSnapshot, 'prediction' | 'episodes'> | undefined,
  exit: PregnancyExit | null | undefined,
): ReviewedPeriod {
  if (!exit) {
    const recorded = cycle?.prediction.anchorStart;
    return recorded ? { day: recorded, inCalendar: true } : { day: told };
  }
  const recorded = cycle?.episodes.at(-1)?.start;
  // After a birth or a loss her periods begin anew.
  if (exit.reason !== 'correction' || !recorded) return { day: told };
  // The calendar still closes the days of a pregnancy that never was: a newer period is told here.
  const isNewer = told !== undefined && daysBetween(recorded, told) >= NEW_PERIOD_GAP;
  return { day: isNewer ? told : recorded };
}

/** The back end takes such a day for one that it knows: the recorded start stays. */
export const isNearRecordedPeriod = (
  told: DateKey | undefined,
  cycle: Pick<CycleSnapshot, 'episodes'> | undefined,
): boolean =>
  told !== undefined &&
  (cycle?.episodes ?? []).some(
    ({ start }) => start !== told && Math.abs(daysBetween(start, told)) < NEW_PERIOD_GAP,
  );
