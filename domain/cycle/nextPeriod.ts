import type { CyclePrediction } from '../api/cycle';
import { type DateKey, daysBetween } from '../dateKeys';

type Estimate = Pick<CyclePrediction, 'periodStart' | 'window'>;

/**
 * Days from a day to the estimated start of the next period: 0 while it may begin any day, negative
 * once it is late, which it is only after the last day of the range of likely starts.
 */
export function daysToPeriod({ periodStart, window }: Estimate, day: DateKey): number | null {
  if (!periodStart) return null;
  const days = daysBetween(day, periodStart);
  return day > (window?.end ?? periodStart) ? days : Math.max(0, days);
}

/**
 * From one whole cycle late on, she has most likely had a period without recording it: the days
 * since the estimate would only frighten her.
 */
export function isPeriodForgotten(
  { estimatedLength, ...estimate }: Estimate & Pick<CyclePrediction, 'estimatedLength'>,
  day: DateKey,
): boolean {
  const days = daysToPeriod(estimate, day);
  return days !== null && estimatedLength !== null && -days >= estimatedLength;
}
