import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { CALENDAR_PHASE_LENGTH_RANGE } from 'domain/cycle/phases';
import type { DateKey } from 'domain/dateKeys';
import { bodySymptoms } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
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
    // In months without a period there is nothing but a middle.
    if (cycleKeys(cycle, today).length > CALENDAR_PHASE_LENGTH_RANGE.max) return [];
    return daysWith(label, cycle, entries, today);
  });
  const logged = days.filter((day) => day.logged);
  if (logged.length < ENOUGH_FOR_TIMING) return undefined;
  return (['period', 'beforePeriod', 'rest'] as const).find((stretch) => {
    const own = logged.filter((day) => day.stretch === stretch).length;
    return own > logged.length - own && isMoreFrequentIn(stretch, days);
  });
}

type SymptomDay = { stretch: SymptomTiming | undefined; logged: boolean };

const daysWith = (
  label: string,
  cycle: CycleHistoryItem,
  entries: Entries,
  today: DateKey,
): SymptomDay[] =>
  cycleKeys(cycle, today).map((day, index, { length }) => ({
    stretch: stretchOf(cycle, index, length),
    logged: hasAny(entries.get(day), [label]),
  }));

/** More than twice as often as on the other days. */
function isMoreFrequentIn(stretch: SymptomTiming, days: SymptomDay[]): boolean {
  const own = days.filter((day) => day.stretch === stretch);
  const others = days.filter((day) => day.stretch !== stretch);
  return loggedIn(own) * others.length > 2 * loggedIn(others) * own.length;
}

const loggedIn = (days: SymptomDay[]): number => days.filter(({ logged }) => logged).length;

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

/**
 * Complaints of the body that come back in the three days before a period: in two cycles or more, in
 * at least half of them, and far more often than in the middle of the cycle.
 */
export function beforePeriodPatterns(
  cycles: CompletedCycle[],
  entries: Entries,
): BeforePeriodPattern[] {
  const eligible = cycles.filter(({ length }) => length >= 6);
  return bodySymptoms
    .flatMap((label) => {
      const days = eligible.map((cycle) => daysWith(label, cycle, entries, cycle.nextPeriod));
      const found = days.filter((own) =>
        own.some(({ stretch, logged }) => logged && stretch === 'beforePeriod'),
      );
      const isPattern =
        found.length >= Math.max(2, eligible.length / 2) &&
        isMoreFrequentIn(
          'beforePeriod',
          days.flat().filter(({ stretch }) => stretch !== 'period'),
        );
      return isPattern ? { label, cycles: found.length, of: eligible.length } : [];
    })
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

/** Means that differ by less are as good as equal. */
const NEARLY = 0.1;

/**
 * The days (from 1) of the stretch with the best mean, the first of equal ones; none when another
 * stretch apart from it is just as good.
 */
export function bestStretch(
  values: (number | null)[],
  width = 5,
  minimum = 3,
): { from: number; to: number } | undefined {
  const stretches = values.slice(width - 1).flatMap((_, start) => {
    const known = values.slice(start, start + width).filter((value) => value !== null);
    return known.length < minimum ? [] : { start, score: mean(known) };
  });
  const top = Math.max(0, ...stretches.map(({ score }) => score));
  const best = stretches.find(({ score }) => score === top);
  if (!best || top === 0) return undefined;
  const hasRival = stretches.some(
    ({ start, score }) => Math.abs(start - best.start) >= width && top - score < NEARLY,
  );
  return hasRival ? undefined : { from: best.start + 1, to: best.start + width };
}
