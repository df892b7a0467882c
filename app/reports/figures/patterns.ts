import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { bodySymptoms } from 'domain/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import { type CompletedCycle, cycleKeys, mean } from './cycles';
import type { Entries } from './days';

const BEFORE_PERIOD_DAYS = 3;

export type SymptomTiming = 'period' | 'beforePeriod' | 'rest';

/** Where in the cycle a label is logged most; the earlier stretch wins a tie. */
export function symptomTiming(
  cycles: CycleHistoryItem[],
  entries: Entries,
  label: string,
  today: DateKey,
): SymptomTiming | undefined {
  const counts = { period: 0, beforePeriod: 0, rest: 0 };
  for (const cycle of cycles)
    for (const [index, day] of cycleKeys(cycle, today).entries())
      if (hasAny(entries.get(day), [label])) counts[stretchOf(cycle, index)] += 1;
  const most = Math.max(...Object.values(counts));
  if (most === 0) return undefined;
  return (['period', 'beforePeriod', 'rest'] as const).find((stretch) => counts[stretch] === most);
}

function stretchOf(cycle: CycleHistoryItem, index: number): SymptomTiming {
  if (index < cycle.periodDays) return 'period';
  return cycle.current || index < cycle.length - BEFORE_PERIOD_DAYS ? 'rest' : 'beforePeriod';
}

type BeforePeriodPattern = { label: string; cycles: number; of: number };

/** Complaints of the body that come back in the three days before a period. */
export function beforePeriodPatterns(
  cycles: CompletedCycle[],
  entries: Entries,
): BeforePeriodPattern[] {
  const eligible = cycles.filter(({ length }) => length >= 6);
  const isLoggedBefore = ({ start, length }: CompletedCycle, label: string) =>
    [1, 2, 3].some((back) => hasAny(entries.get(addDateDays(start, length - back)), [label]));
  return bodySymptoms
    .map((label) => ({
      label,
      cycles: eligible.filter((cycle) => isLoggedBefore(cycle, label)).length,
      of: eligible.length,
    }))
    .filter((pattern) => pattern.cycles >= 2)
    .sort((one, other) => other.cycles - one.cycles)
    .slice(0, 2);
}

/** The mean score of each cycle day over all cycles; none where nothing was logged. */
export function cycleDayScores(
  cycles: CycleHistoryItem[],
  entries: Entries,
  today: DateKey,
  score: (entry: DailyEntry | undefined) => number | null,
  count: number,
): (number | null)[] {
  const days = cycles.map((cycle) => cycleKeys(cycle, today));
  return Array.from({ length: count }, (_, index) => {
    const scores = days
      .flatMap((keys) => keys[index] ?? [])
      .map((day) => score(entries.get(day)))
      .filter((value) => value !== null);
    return scores.length > 0 ? mean(scores) : null;
  });
}

/** The days (from 1) of the stretch with the best mean, the first of equal ones. */
export function bestStretch(
  values: (number | null)[],
  width = 5,
  minimum = 3,
): { from: number; to: number } | undefined {
  let best = 0;
  let from: number | undefined;
  for (let start = 0; start + width <= values.length; start += 1) {
    const known = values.slice(start, start + width).filter((value) => value !== null);
    if (known.length < minimum || mean(known) <= best) continue;
    best = mean(known);
    from = start + 1;
  }
  return from === undefined ? undefined : { from, to: from + width - 1 };
}
