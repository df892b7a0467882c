import type { CycleSnapshot } from 'domain/api/cycle';
import type { ExperienceMode } from 'domain/experience';

/** Cycles to look back, or months where there are none to count by. */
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

export const countsMonths = ({ mode, snapshot }: Life): boolean =>
  mode === 'perimenopause' || snapshot?.history.length === 0;

export const rangesOf = (life: Life) => (countsMonths(life) ? monthRanges : cycleRanges);

export const firstRange = (mode: ExperienceMode): ReportRange => (mode === 'perimenopause' ? 6 : 3);
