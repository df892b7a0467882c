import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { lhPositive } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
import { cycleKeys } from '../figures/cycles';
import type { Entries } from '../figures/days';

/**
 * Days of the cycle (from 1) on which ovulation tests turned positive. There may be several: the
 * first one is not always the one that an ovulation followed.
 */
export function positiveDays(cycle: CycleHistoryItem, entries: Entries, today: DateKey): number[] {
  const positive = cycleKeys(cycle, today).map((day) => hasAny(entries.get(day), [lhPositive]));
  return positive.flatMap((is, index) => (is && !positive[index - 1] ? index + 1 : []));
}

/** In how many of the cycles a test was positive, and on which days of them. */
export function positiveTests(cycles: CycleHistoryItem[], entries: Entries, today: DateKey) {
  const found = cycles
    .map((cycle) => positiveDays(cycle, entries, today))
    .filter(({ length }) => length > 0);
  const days = [...new Set(found.flat())].sort((one, other) => one - other);
  return { count: found.length, days };
}
