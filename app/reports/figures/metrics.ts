/*
 * Turns diary entries into dated values of one numeric metric, and rounds numbers to one decimal.
 */
import type { DateKey } from 'domain/dateKeys';
import { metricOf, type NumericMetric } from '@/diary/metrics';
import type { Entries } from './days';

export type MetricPoint = { date: DateKey; value: number };

/** Every reading, oldest first. */
export function metricPoints(entries: Entries, kind: NumericMetric): MetricPoint[] {
  return [...entries.values()]
    .flatMap((entry) => {
      const value = metricOf(entry, kind);
      // An empty array vanishes in flatMap, so a null reading leaves no point, while a reading of
      // 0 is kept.
      return value === null ? [] : { date: entry.date, value };
    })
    .sort((one, other) => (one.date < other.date ? -1 : 1));
}

export const toTenth = (value: number): number => Math.round(value * 10) / 10;
