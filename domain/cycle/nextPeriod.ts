import type { CyclePrediction, CycleSnapshot } from '../api/cycle';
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

/** How the next period stands on a day, as far as it can be foreseen. */
export type Outlook =
  | { kind: 'ahead'; days: number }
  /** The estimated day itself, where there is no range of likely starts. */
  | { kind: 'today' }
  /** One of the days on which it is likely to begin. */
  | { kind: 'anyDay' }
  | { kind: 'late'; days: number }
  /** A whole cycle late, and she says that none has begun. */
  | { kind: 'notStarted' }
  /** A whole cycle late: she has most likely had one without recording it. */
  | { kind: 'forgotten' };

/** Whether the days on which the next period was likely to begin are over. */
export const isLate = (outlook: Outlook | undefined): boolean =>
  outlook !== undefined && !['ahead', 'today', 'anyDay'].includes(outlook.kind);

/** For so long her answer that no new period has started holds. */
const ANSWER_DAYS = 7;

export const hasAnsweredLately = (
  { lastConfirmationThrough }: Pick<CycleSnapshot, 'lastConfirmationThrough'>,
  day: DateKey,
): boolean =>
  lastConfirmationThrough !== undefined && daysBetween(lastConfirmationThrough, day) < ANSWER_DAYS;

/** Nothing while no next period can be foreseen. */
export function outlookOn(
  snapshot: Pick<CycleSnapshot, 'lastConfirmationThrough'> & {
    prediction: Estimate & Pick<CyclePrediction, 'estimatedLength'>;
  },
  day: DateKey,
): Outlook | undefined {
  const { prediction } = snapshot;
  const days = daysToPeriod(prediction, day);
  if (days === null) return undefined;
  if (days > 0) return { kind: 'ahead', days };
  if (days === 0) return { kind: prediction.window ? 'anyDay' : 'today' };
  const isForgotten = prediction.estimatedLength !== null && -days >= prediction.estimatedLength;
  if (!isForgotten) return { kind: 'late', days: -days };
  return { kind: hasAnsweredLately(snapshot, day) ? 'notStarted' : 'forgotten' };
}
