import { gestationalAge, longestPregnancyDays, pregnancyTermDays } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { type Trimester, trimesterOfWeek } from 'domain/pregnancyCare';

export type PregnancyProgress = {
  /** The day that the pregnancy is counted from. */
  anchor: DateKey;
  days: number;
  week: number;
  /** Days into the week. */
  extra: number;
  due: DateKey;
  /** Days to the due date; below zero after it. */
  left: number;
  trimester: Trimester;
};

/** Or why there is none: no date, one that lies ahead, or one so long ago that it must be over. */
export function pregnancyProgress(
  anchor: DateKey | undefined,
  today: DateKey,
): PregnancyProgress | 'undated' | 'ahead' | 'over' {
  if (!anchor) return 'undated';
  const age = gestationalAge(anchor, today);
  if (!age) return 'ahead';
  if (age.elapsed > longestPregnancyDays) return 'over';
  return {
    anchor,
    days: age.elapsed,
    week: age.weeks,
    extra: age.days,
    due: age.dueDate,
    left: pregnancyTermDays - age.elapsed,
    trimester: trimesterOfWeek(age.weeks),
  };
}
