import { type DateKey, daysBetween, distinctDays } from '../dateKeys';
import { type BlockedRange, isBleedingAfterPregnancy, isPeriodDateBlocked } from './pregnancy';

/** Days at most this far apart belong to one period. */
export const SAME_PERIOD_GAP = 2;
/** Days at least this far apart belong to two. In between only she can tell. */
export const NEW_PERIOD_GAP = 15;

/** Whether a doubtful day continues the period before it or starts a new one. */
export type PeriodStartAnswers = Record<DateKey, 'same' | 'new'>;

/** The journal as it was before she changed anything. */
export type RecordedPeriods = {
  days: readonly DateKey[];
  starts: readonly DateKey[];
  blockedRanges: readonly BlockedRange[];
};

/** Which of the chosen days begin a period, and about which of them she must be asked. */
export function reviewPeriodStarts(
  chosenDays: readonly DateKey[],
  recordedStarts: readonly DateKey[],
  answers: PeriodStartAnswers = {},
  loadedDays: readonly DateKey[] = [],
): { starts: DateKey[]; ambiguous: DateKey[] } {
  const recorded = new Set(recordedStarts);
  const loaded = new Set(loadedDays);
  const starts: DateKey[] = [];
  const ambiguous: DateKey[] = [];

  const wasOnePeriod = (previous: DateKey, day: DateKey) =>
    loaded.has(previous) &&
    loaded.has(day) &&
    // A start that she cleared between the two kept them apart.
    !recordedStarts.some((start) => previous < start && start <= day);

  const judge = (day: DateKey, previous: DateKey | undefined) => {
    if (previous === undefined) return 'new';
    const gap = daysBetween(previous, day);
    if (recorded.has(day)) {
      const reachesRecordedPeriod = recorded.has(starts.at(-1) ?? '');
      return gap > SAME_PERIOD_GAP || reachesRecordedPeriod ? 'new' : 'same';
    }
    if (gap <= SAME_PERIOD_GAP || wasOnePeriod(previous, day)) return 'same';
    return gap >= NEW_PERIOD_GAP ? 'new' : answers[day];
  };

  distinctDays(chosenDays).forEach((day, index, days) => {
    const verdict = judge(day, days[index - 1]);
    if (verdict === 'new') starts.push(day);
    if (verdict === undefined) ambiguous.push(day);
  });
  return { starts, ambiguous };
}

/** The days to ask her about before saving; in a time of pregnancy and just after it, none. */
export function doubtfulDays(chosenDays: readonly DateKey[], recorded: RecordedPeriods): DateKey[] {
  const { ambiguous } = reviewPeriodStarts(chosenDays, recorded.starts, {}, recorded.days);
  const { blockedRanges } = recorded;
  return ambiguous.filter(
    (day) =>
      !isPeriodDateBlocked(day, blockedRanges) && !isBleedingAfterPregnancy(day, blockedRanges),
  );
}

/**
 * The starts to save with the chosen days. In a time of pregnancy no period can be added, but one
 * that was recorded there stays a period of its own when she corrects its first day. Bleeding that
 * comes from a pregnancy begins none.
 */
export function startsToSave(
  chosenDays: readonly DateKey[],
  recorded: RecordedPeriods,
  answers: PeriodStartAnswers,
): DateKey[] {
  const isBlocked = (day: DateKey) => isPeriodDateBlocked(day, recorded.blockedRanges);
  const corrected = correctedStarts(chosenDays, recorded).filter(isBlocked);
  const given = { ...answers };
  for (const day of corrected) given[day] = 'new';
  const { starts } = reviewPeriodStarts(chosenDays, recorded.starts, given, recorded.days);
  const allowed = new Set([...recorded.starts, ...corrected]);
  return starts.filter(
    (start) =>
      (allowed.has(start) || !isBlocked(start)) &&
      !isBleedingAfterPregnancy(start, recorded.blockedRanges),
  );
}

/** The recorded days that now come first in a period whose first day she cleared. */
function correctedStarts(chosenDays: readonly DateKey[], recorded: RecordedPeriods): DateKey[] {
  const chosen = new Set(chosenDays);
  const loaded = new Set(recorded.days);
  const days = distinctDays(chosenDays);
  return recorded.starts
    .filter((start) => !chosen.has(start))
    .map((start) => days.find((day) => day > start))
    .filter((day) => day !== undefined && loaded.has(day)) as DateKey[];
}
