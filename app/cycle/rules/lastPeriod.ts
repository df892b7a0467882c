import type { CycleSnapshot } from 'domain/api/cycle';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { period } from 'domain/life/bleeding';
import { bleedingOn } from 'domain/life/recordedBleeding';
import { isTested } from 'domain/life/stage';

/** No test is positive sooner after a period: what she bled since may come from the pregnancy. */
const DAYS_TO_TEST = 21;

/** The first day of her last period; what she bled after a year without was none. */
export const lastPeriodIn = (snapshot: CycleSnapshot): DateKey | undefined =>
  snapshot.episodes.findLast(({ start }) => bleedingOn(start, snapshot).name === period.name)
    ?.start;

/** The first day of the last period before a day, unless a pregnancy ended in between. */
export function lastPeriodBefore(
  day: DateKey,
  { episodes, periodBlockedRanges }: CycleSnapshot,
): DateKey | undefined {
  const former = periodBlockedRanges.findLast(({ end }) => end && end < day)?.end ?? '';
  return episodes.findLast(({ start }) => former < start && start < day)?.start;
}

/** The period from which a pregnancy is counted that she has just found out about. */
export function lastPeriodBeforeTest(snapshot: CycleSnapshot): DateKey | undefined {
  const { life, prediction, periodBlockedRanges } = snapshot;
  // Of one that she follows already nobody knows the day of the test.
  if (periodBlockedRanges.at(-1)?.end === null) return undefined;
  const test = isTested(life.stage) ? life.since : undefined;
  return lastPeriodBefore(addDateDays(test ?? prediction.generatedOn, 1 - DAYS_TO_TEST), snapshot);
}
