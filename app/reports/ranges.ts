import type { ExperienceMode } from 'domain/experience';

/** Cycles to look back, or months where there are no regular cycles. */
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

export const rangesOf = (mode: ExperienceMode) =>
  mode === 'perimenopause' ? monthRanges : cycleRanges;

export const firstRange = (mode: ExperienceMode): ReportRange => (mode === 'perimenopause' ? 6 : 3);
