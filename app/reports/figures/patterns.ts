import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { CALENDAR_PHASE_LENGTH_RANGE } from 'domain/cycle/phases';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { bodySymptoms } from 'domain/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import { type CompletedCycle, cycleKeys, mean } from './cycles';
import type { Entries } from './days';

const BEFORE_PERIOD_DAYS = 3;
/** Fewer logged days say nothing about when a complaint comes. */
const ENOUGH_FOR_TIMING = 3;

export type SymptomTiming = 'period' | 'beforePeriod' | 'rest';

/**
 * The stretch of the cycle that a label belongs to: most of its days lie there, and it comes there
 * more than twice as often as on the other days. The middle has the most days of any complaint.
 */
export function symptomTiming(
  cycles: CycleHistoryItem[],
  entries: Entries,
  label: string,
  today: DateKey,
): SymptomTiming | undefined {
  const days = cycles.flatMap((cycle) => {
    const keys = cycleKeys(cycle, today);
    // In months without a period there is nothing but a middle.
    if (keys.length > CALENDAR_PHASE_LENGTH_RANGE.max) return [];
    return keys.map((day, index, { length }) => ({
      stretch: stretchOf(cycle, index, length),
      logged: hasAny(entries.get(day), [label]),
    }));
  });
  const logged = days.filter((day) => day.logged);
  if (logged.length < ENOUGH_FOR_TIMING) return undefined;
  return (['period', 'beforePeriod', 'rest'] as const).find((stretch) => {
    const own = logged.filter((day) => day.stretch === stretch).length;
    const others = logged.length - own;
    const ownDays = days.filter((day) => day.stretch === stretch).length;
    return own > others && own * (days.length - ownDays) > 2 * others * ownDays;
  });
}

/** Nobody knows yet whether the last days of the running cycle lie before a period. */
function stretchOf(
  cycle: CycleHistoryItem,
  index: number,
  length: number,
): SymptomTiming | undefined {
  if (index < cycle.periodDays) return 'period';
  if (index < length - BEFORE_PERIOD_DAYS) return 'rest';
  return cycle.current ? undefined : 'beforePeriod';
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
