import type { CyclePrediction } from '../api/cycle';
import { type DateKey, daysBetween } from '../dateKeys';

/**
 * Days from a day to the estimated start of the next period: 0 while it may begin any day, negative
 * once it is late, which it is only after the last day of the range of likely starts.
 */
export function daysToPeriod(
  { periodStart, window }: Pick<CyclePrediction, 'periodStart' | 'window'>,
  day: DateKey,
): number | null {
  if (!periodStart) return null;
  const days = daysBetween(day, periodStart);
  return day > (window?.end ?? periodStart) ? days : Math.max(0, days);
}
