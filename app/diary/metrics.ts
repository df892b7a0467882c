import type { DailyEntry } from 'domain/api/daily';
import { mostMeasured } from 'domain/daily';
import { toUiDigits } from 'domain/digits';
import { activitySymptoms } from 'domain/labels';

type Field = Exclude<keyof DailyEntry, 'revision'>;
type NumberField = { [F in Field]: DailyEntry[F] extends number | undefined ? F : never }[Field];

type NamesOf<Names extends Record<NumberField, string>> = Names[keyof Names];

/** The numbers of a day's log. A new one is named here and described below. */
export type NumericMetric = NamesOf<{
  weightKg: 'weight';
  basalTemperatureC: 'temperature';
  waterGlasses: 'water';
}>;

export type MetricKind = NumericMetric | 'activity';

type Words = { title: string; unit: string };
type NumberDefinition = Words & {
  field: NumberField;
  /** What reports say instead. */
  short?: Words;
};

export const metricDefinitions: Record<NumericMetric, NumberDefinition> & { activity: Words } = {
  weight: { title: 'وزن', unit: 'کیلوگرم', field: 'weightKg' },
  temperature: {
    title: 'دمای پایهٔ بدن',
    unit: 'درجهٔ سانتی‌گراد',
    short: { title: 'دمای پایه', unit: '°C' },
    field: 'basalTemperatureC',
  },
  water: { title: 'آب', unit: 'لیوان', field: 'waterGlasses' },
  activity: { title: 'فعالیت', unit: 'فعالیت‌های ثبت‌شده' },
};

export const reportWords = (kind: NumericMetric): Words =>
  metricDefinitions[kind].short ?? metricDefinitions[kind];

export const isMetricKind = (text: string | undefined): text is MetricKind =>
  text !== undefined && Object.hasOwn(metricDefinitions, text);

export const metricKinds = Object.keys(metricDefinitions).filter(isMetricKind);
export const numericMetrics = metricKinds.filter((kind) => kind !== 'activity');

export const metricOf = (entry: DailyEntry | undefined, kind: NumericMetric): number | null =>
  entry?.[metricDefinitions[kind].field] || null;

/** What she logged of a metric on a day, as it is shown. */
export function metricValue(kind: MetricKind, entry?: DailyEntry): string | undefined {
  if (kind === 'activity')
    return (
      entry?.symptoms.filter((label) => activitySymptoms.includes(label)).join('، ') || undefined
    );
  const value = metricOf(entry, kind);
  return value === null ? undefined : toUiDigits(value);
}

/** The number that keeps a day from being saved. */
export const wrongMetric = (entry: DailyEntry | undefined): NumericMetric | undefined =>
  numericMetrics.find((kind) => metricError(kind, entry?.[metricDefinitions[kind].field]));

/** Why a number cannot be right; nothing when it can. */
export function metricError(kind: NumericMetric, value: number | undefined): string | undefined {
  const { title, unit, field } = metricDefinitions[kind];
  const limits: Partial<Record<NumberField, number>> = mostMeasured;
  const most = limits[field];
  if (value === undefined || most === undefined || (value > 0 && value <= most)) return undefined;
  const upTo = Number.isFinite(most) ? ` و حداکثر ${toUiDigits(most)}` : '';
  return `${title} باید بیشتر از 0${upTo} ${unit} باشد.`;
}
