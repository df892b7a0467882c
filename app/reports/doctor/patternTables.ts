import type { CycleHistoryItem } from 'domain/api/cycle';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { trimesterOfWeek, trimesterTitles } from 'domain/pregnancyCare';
import { hasAny } from '@/diary/dailyEntry';
import { cycleKeys } from '../figures/cycles';
import type { Entries } from '../figures/days';
import { monthlyDays } from '../figures/months';
import { symptomsByTrimester } from '../figures/pregnancy';

export type PatternTable = {
  columns: string[];
  rows: { label: string; cells: number[] }[];
  /** What a full cell counts. */
  max: number;
  /** How many cycles reached each day. */
  eligible?: number[];
  /** Columns whose time has not begun. */
  unreached?: boolean[];
};

export const PERIOD_ROW = 'پریود';

const MOST_DAYS = 35;

/** In how many cycles each label was logged on each cycle day. */
export function cycleDayPattern(
  cycles: CycleHistoryItem[],
  entries: Entries,
  periodDays: DateKey[],
  labels: string[],
  today: DateKey,
): PatternTable | undefined {
  const days = cycles.map((cycle) => cycleKeys(cycle, today).filter((day) => day <= today));
  const width = Math.min(MOST_DAYS, Math.max(0, ...days.map(({ length }) => length)));
  const perDay = (counts: (day: DateKey) => boolean) =>
    Array.from(
      { length: width },
      (_, index) => days.filter((keys) => keys[index] && counts(keys[index])).length,
    );

  const rows = labels
    .map((label) => ({ label, cells: perDay((day) => hasAny(entries.get(day), [label])) }))
    .filter(isUsed);
  if (rows.length === 0) return undefined;
  const recorded = new Set(periodDays);
  const period = { label: PERIOD_ROW, cells: perDay((day) => recorded.has(day)) };
  return {
    columns: Array.from({ length: width }, (_, index) => String(index + 1)),
    rows: [period, ...rows].filter(isUsed),
    max: cycles.length,
    eligible: perDay(() => true),
  };
}

/** On how many days of each month each label was logged. */
export function monthPattern(
  entries: Entries,
  labels: string[],
  today: DateKey,
  months: number,
): PatternTable | undefined {
  const rows = labels
    .map((label) => ({
      label,
      cells: monthlyDays(entries, [label], today, months).map(({ days }) => days),
    }))
    .filter(isUsed);
  if (rows.length === 0) return undefined;
  return {
    columns: monthlyDays(entries, [], today, months).map(({ label }) => label),
    rows,
    max: largest(rows),
  };
}

export function trimesterPattern(
  entries: Entries,
  lmp: DateKey,
  limit: number,
  today: DateKey,
): PatternTable | undefined {
  const rows = symptomsByTrimester(entries, lmp, limit).map(({ label, counts }) => ({
    label,
    cells: [...counts],
  }));
  if (rows.length === 0) return undefined;
  const current = trimesterOfWeek(Math.floor(daysBetween(lmp, today) / 7));
  return {
    columns: [...trimesterTitles],
    rows,
    max: largest(rows),
    unreached: trimesterTitles.map((_, trimester) => trimester > current),
  };
}

type Row = PatternTable['rows'][number];
const isUsed = ({ cells }: Row) => cells.some((count) => count > 0);
const largest = (rows: Row[]) => Math.max(...rows.flatMap(({ cells }) => cells));
