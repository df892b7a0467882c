import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { lhPositive } from 'domain/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import { cycleKeys } from '../figures/cycles';
import type { Entries } from '../figures/days';

/** The first day of the cycle (from 1) with a positive ovulation test. */
export function positiveDay(
  cycle: CycleHistoryItem,
  entries: Entries,
  today: DateKey,
): number | undefined {
  const index = cycleKeys(cycle, today).findIndex((day) => hasAny(entries.get(day), [lhPositive]));
  return index < 0 ? undefined : index + 1;
}

export const positiveDays = (
  cycles: CycleHistoryItem[],
  entries: Entries,
  today: DateKey,
): number[] => cycles.flatMap((cycle) => positiveDay(cycle, entries, today) ?? []);

export const distinctDays = (days: number[]): number[] =>
  [...new Set(days)].sort((one, other) => one - other);
