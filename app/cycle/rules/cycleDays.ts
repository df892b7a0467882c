import type { CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { spotting } from 'domain/labels';
import { beginsCycle } from 'domain/life/meanings';

/** The day's number in its cycle, where a period's first day is 1. */
export function snapshotDay(snapshot: CycleSnapshot | undefined, day: DateKey): number | null {
  if (!snapshot) return null;
  const { anchorStart, generatedOn } = snapshot.prediction;
  if (!anchorStart && day >= generatedOn) return null;
  const start = snapshot.episodes.findLast((episode) => episode.start <= day)?.start;
  // A pregnancy ends the cycle in which it began, and the next one waits for a period.
  const isOver = snapshot.periodBlockedRanges?.some(
    (pregnancy) => start && start < pregnancy.start && pregnancy.start <= day,
  );
  return start && !isOver && beginsCycle(start, snapshot.life) ? daysBetween(start, day) + 1 : null;
}

/** Whether she recorded any blood on a day, be it a spot. */
export const hasBled = (
  day: DateKey,
  { periodDays }: Pick<CycleSnapshot, 'periodDays'>,
  symptoms: readonly string[] = [],
): boolean => periodDays.includes(day) || symptoms.includes(spotting);

/** The day on which the next period may start, unless it is past. */
export function predictedStart(snapshot: CycleSnapshot | undefined): DateKey | undefined {
  if (snapshot?.prediction.forecastStatus !== 'available') return undefined;
  const { periodStart, generatedOn } = snapshot.prediction;
  return periodStart && periodStart >= generatedOn ? periodStart : undefined;
}
