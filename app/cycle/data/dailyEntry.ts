import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';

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
