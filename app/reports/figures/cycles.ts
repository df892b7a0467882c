import type { CycleHistoryItem, CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';

export type CompletedCycle = Extract<CycleHistoryItem, { current: false }>;
export type RunningCycle = Extract<CycleHistoryItem, { current: true }>;

export type CycleStats = {
  /** Only cycles that count are in it. */
  count: number;
  averageLength: number;
  minLength: number;
  maxLength: number;
  period?: { count: number; average: number; min: number; max: number };
};

/** The newest whole cycles, oldest first. */
export function completedCycles(history: CycleHistoryItem[], count: number): CompletedCycle[] {
  return history
    .filter((cycle): cycle is CompletedCycle => !cycle.current)
    .slice(0, count)
    .reverse();
}

/** What a report looks at: the newest whole cycles and the one that is running. */
export function reportCycles(snapshot: CycleSnapshot | undefined, range: number) {
  const history = snapshot?.history ?? [];
  const completed = completedCycles(history, range);
  const current = history.find((cycle): cycle is RunningCycle => cycle.current);
  return { completed, current, all: current ? [...completed, current] : completed };
}

/** The days of a cycle, the running one up to today. */
export function cycleKeys(cycle: CycleHistoryItem, today: DateKey): DateKey[] {
  const length = cycle.current
    ? Math.min(cycle.elapsed, daysBetween(cycle.start, today) + 1)
    : cycle.length;
  return daysFrom(cycle.start, length);
}

/** Nothing while no cycle counts: those that the forecast leaves out say nothing here either. */
export function cycleStats(cycles: CompletedCycle[]): CycleStats | undefined {
  const counted = cycles.filter(({ leftOut }) => leftOut === null);
  if (counted.length === 0) return undefined;
  const lengths = counted.map(({ length }) => length);
  const periods = counted.flatMap(({ periodLength }) => periodLength ?? []);
  return {
    count: counted.length,
    averageLength: Math.round(mean(lengths)),
    minLength: Math.min(...lengths),
    maxLength: Math.max(...lengths),
    period:
      periods.length > 0
        ? {
            count: periods.length,
            average: Math.round(mean(periods)),
            min: Math.min(...periods),
            max: Math.max(...periods),
          }
        : undefined,
  };
}

/** Over at least one value. */
export const mean = (values: number[]): number =>
  values.reduce((sum, value) => sum + value, 0) / values.length;

/** The days from each period's start to the next one's. */
export const gapsBetween = (starts: DateKey[]): number[] =>
  starts.slice(1).map((start, index) => daysBetween(starts[index] ?? start, start));
