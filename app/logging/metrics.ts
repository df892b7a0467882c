import type { DailyEntry } from 'domain/api/daily';
import { toUiDigits } from 'domain/digits';
import { activitySymptoms } from 'domain/labels';

export const metricDefinitions = {
  weight: { title: 'وزن', unit: 'کیلوگرم' },
  temperature: { title: 'دمای پایهٔ بدن', unit: 'درجهٔ سانتی‌گراد' },
  water: { title: 'آب', unit: 'لیوان' },
  activity: { title: 'فعالیت', unit: 'فعالیت‌های ثبت‌شده' },
} as const;

export type MetricKind = keyof typeof metricDefinitions;

export const isMetricKind = (text: string | undefined): text is MetricKind =>
  text !== undefined && Object.hasOwn(metricDefinitions, text);

/** What she logged of a metric on a day, as it is shown. */
export function metricValue(kind: MetricKind, entry: DailyEntry): string | undefined {
  const values = {
    weight: entry.weightKg,
    temperature: entry.basalTemperatureC,
    water: entry.waterGlasses || undefined,
    activity:
      entry.symptoms.filter((label) => activitySymptoms.includes(label)).join('، ') || undefined,
  };
  const value = values[kind];
  return value === undefined ? undefined : toUiDigits(value);
}

/** Why the weight cannot be right; nothing when it can. */
export function weightValidationError(weight: number | undefined): string | undefined {
  if (weight === undefined || (weight > 0 && weight <= 1000)) return undefined;
  return 'وزن باید بیشتر از 0 و حداکثر 1000 کیلوگرم باشد.';
}
