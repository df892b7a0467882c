import type { ExperienceMode } from 'domain/experience';
import { type NumericMetric, numericMetrics, reportWords } from '@/diary/metrics';
import { mean } from '../figures/cycles';
import type { MetricPoint } from '../figures/metrics';
import { reportDate, reportNumber } from './reportWords';

type Reading = { modes: ExperienceMode[]; summary: (points: MetricPoint[]) => string };

/** What the doctor reads among the measurements, and in which modes; null for what says little. */
const readings: Record<NumericMetric, Reading | null> = {
  weight: {
    modes: ['cycle', 'pregnancy', 'perimenopause'],
    summary: (points) => {
      const [first, last] = [points[0], points.at(-1)].map(
        (point) => point && `${written(point.value, 'weight')} کیلوگرم (${reportDate(point.date)})`,
      );
      return `وزن: اولین ثبت ${first}، آخرین ثبت ${last}`;
    },
  },
  temperature: {
    modes: ['cycle'],
    summary: (points) => {
      const average = written(mean(points.map(({ value }) => value)), 'temperature');
      return `دمای پایه: ${points.length} روز ثبت، میانگین ${average} °C`;
    },
  },
  water: null,
};

export const readingsIn = (mode: ExperienceMode) =>
  numericMetrics.flatMap((kind) => {
    const reading = readings[kind];
    return reading?.modes.includes(mode) ? { kind, ...reading } : [];
  });

/** Such as «وزن و دمای پایه». */
export const readingTitles = (mode: ExperienceMode) =>
  readingsIn(mode)
    .map(({ kind }) => reportWords(kind).title)
    .join(' و ');

export const written = (value: number, kind: NumericMetric) =>
  reportNumber(value, kind === 'temperature' ? 2 : 1);
