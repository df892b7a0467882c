import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { metricOf, numericMetrics, reportWords } from './metrics';
import { isTestResult } from './testGroups';

export const emptyDailyEntry = (date: DateKey): DailyEntry => ({
  date,
  symptoms: [],
  note: '',
  waterGlasses: 0,
  medications: [],
});

/** Whether any of the labels was logged. */
export const hasAny = (entry: DailyEntry | undefined, labels: readonly string[]): boolean =>
  entry?.symptoms.some((label) => labels.includes(label)) ?? false;

/** Tells a day on which she logged something from an empty one. */
export function hasDailyData(entry: DailyEntry | null | undefined): boolean {
  if (!entry) return false;
  const { date, revision, ...logged } = entry;
  return Object.values(logged).some((value) =>
    typeof value === 'object' ? Object.keys(value).length > 0 : value,
  );
}

/** The result of a test is none. */
export const signsOf = ({ symptoms }: DailyEntry): string[] =>
  symptoms.filter((label) => !isTestResult(label));

/** Says how many signs she logged on a day, or what she logged in their place. */
export function loggedWords(entry: DailyEntry): string {
  if (!hasDailyData(entry)) return 'برای این روز هنوز ثبتی نداری';
  const signs = signsOf(entry).length;
  if (signs > 0) return `${toUiDigits(signs)} علامت ثبت‌شده`;
  const others = [
    entry.symptoms.length > 0 && 'نتیجهٔ تست',
    entry.checkIn && 'حال روز',
    entry.medications.length > 0 && 'دارو',
    ...numericMetrics.map((kind) => metricOf(entry, kind) && reportWords(kind).title),
    entry.note && 'یادداشت',
  ];
  return `ثبت‌شده: ${others.filter(Boolean).join('، ')}`;
}
