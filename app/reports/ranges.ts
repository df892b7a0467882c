/*
 * Decides whether a report looks back over cycles or calendar months, and offers the matching
 * choices; both lists share the values 3, 6 and 12.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { ExperienceMode } from 'domain/experience';
import { meaningOf } from 'domain/life/meanings';

/** Cycles to look back, or months where there is no whole one to count by. */
export type ReportRange = 3 | 6 | 12;

const cycleRanges = [
  { value: 3, label: '3 چرخه' },
  { value: 6, label: '6 چرخه' },
  { value: 12, label: '12 چرخه' },
] as const;

const monthRanges = [
  { value: 3, label: '3 ماه' },
  { value: 6, label: '6 ماه' },
  { value: 12, label: 'یک سال' },
] as const;

type Life = { mode: ExperienceMode; snapshot?: CycleSnapshot };

export function countsMonths({ mode, snapshot }: Life): boolean {
  if (mode === 'perimenopause') return true;
  if (!snapshot) return false;
  const { history, life } = snapshot;
  // `every` is true for an empty history, so someone without any cycle gets months, as does
  // someone with only the running one.
  return !meaningOf(life.stage).hasCycles || history.every(({ current }) => current);
}

export const rangesOf = (life: Life) => (countsMonths(life) ? monthRanges : cycleRanges);

export const firstRange = (mode: ExperienceMode): ReportRange => (mode === 'perimenopause' ? 6 : 3);
