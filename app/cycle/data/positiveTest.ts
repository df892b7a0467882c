import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { pregnancyNegative, pregnancyPositive } from 'domain/labels';
import { hasAny } from './dailyEntry';

/** The day of her newest pregnancy test since a period began, if it was positive. */
export function positiveTest(
  /** Oldest first. */
  entries: Iterable<DailyEntry>,
  periodStart: DateKey | null | undefined,
): DateKey | undefined {
  if (!periodStart) return undefined;
  const newest = [...entries].findLast(
    (entry) => entry.date >= periodStart && hasAny(entry, [pregnancyPositive, pregnancyNegative]),
  );
  return hasAny(newest, [pregnancyPositive]) ? newest?.date : undefined;
}
