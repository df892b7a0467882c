import { addDateDays, type DateKey } from '../dateKeys';
import type { CyclePredictionInput } from './predictionInput';

/** For younger women a year without a period has other reasons. */
const YOUNGEST_AGE = 45;
const DAYS_WITHOUT_PERIOD = 365;

/**
 * Whether her periods have ended: a year has passed since the last one. What she bleeds after such
 * a year is no period either. Starts come oldest first.
 */
export function isPastMenopause(
  { age = 0, today, foreseenSince = '' }: CyclePredictionInput,
  starts: readonly DateKey[],
): boolean {
  const [before = today, latest = today, next = today] = [...starts.slice(-2), today];
  const isYear = (from: DateKey, to: DateKey) =>
    addDateDays(from < foreseenSince ? foreseenSince : from, DAYS_WITHOUT_PERIOD) <= to;
  return age >= YOUNGEST_AGE && (isYear(before, latest) || isYear(latest, next));
}
