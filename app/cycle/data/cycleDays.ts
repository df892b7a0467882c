import type { CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';

const LONGEST_WINDOW = 366;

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
  return start && !isOver ? daysBetween(start, day) + 1 : null;
}

/** The days, from today on, on which the next period may start. */
export function predictedStartDays(snapshot: CycleSnapshot | undefined): DateKey[] {
  if (snapshot?.prediction.forecastStatus !== 'available') return [];
  const { window, periodStart, generatedOn } = snapshot.prediction;
  if (!window) return periodStart && periodStart >= generatedOn ? [periodStart] : [];
  const length = daysBetween(window.start, window.end);
  if (length > LONGEST_WINDOW) return [];
  return daysFrom(window.start, length + 1).filter((day) => day >= generatedOn);
}
