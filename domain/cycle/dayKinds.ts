import type { CyclePrediction } from '../api/cycle';
import type { DateKey } from '../dateKeys';

/** The mark that a day carries in every calendar. */
export type CalendarDayKind =
  | 'plain'
  | 'period'
  | 'ovulation'
  | 'fertile'
  | 'periodGap'
  | 'estimatedPeriod';

export function cycleDateKind(
  prediction: CyclePrediction | null | undefined,
  day: DateKey,
  periodDays: readonly DateKey[],
): Extract<CalendarDayKind, 'plain' | 'period' | 'ovulation' | 'fertile'> {
  if (periodDays.includes(day)) return 'period';
  if (prediction?.ovulationDate === day) return 'ovulation';
  const fertile = prediction?.fertileWindow;
  return fertile && fertile.start <= day && day <= fertile.end ? 'fertile' : 'plain';
}
