/*
 * Builds the block for ovulation tests with basal temperature, and the one for the measurements
 * that belong to the report's mode. Both get their points from metricPoints and hand them to
 * lineChart. Chart values and table rows go through the same `written` form, so a figure reads
 * alike in both.
 */
import { formatDateKey } from 'domain/jalali';
import { lhNegative, lhPositive } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
import { type NumericMetric, reportWords } from '@/diary/metrics';
import { type MetricPoint, metricPoints } from '../../figures/metrics';
import type { ReportChart, Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { readingsIn, readingTitles, written } from '../readings';
import { reportDate } from '../reportWords';

/** One reading makes no line. */
function lineChart(points: MetricPoint[], kind: NumericMetric): ReportChart[] {
  // An empty list, not undefined, lets callers use the result as `charts` directly or flatten it
  // away.
  if (points.length < 2) return [];
  const { title, unit } = reportWords(kind);
  // The value goes to its written form and back, so the line shows the figure the text shows. This
  // needs `written` to return a plain number; a unit inside it would make Number give NaN.
  const drawn = points.map(({ date, value }) => ({
    date,
    label: formatDateKey(date),
    value: Number(written(value, kind)),
  }));
  return [{ kind: 'line', label: title, unit, points: drawn }];
}

export function fertilitySection({ entries, entryMap }: ReportRecords): Section {
  const positive = entries.filter((entry) => hasAny(entry, [lhPositive]));
  const negative = entries.filter((entry) => hasAny(entry, [lhNegative]));
  const temperatures = metricPoints(entryMap, 'temperature');
  const values = temperatures.map(({ value }) => value);
  // Without temperatures these are made from Infinity and -Infinity, so the line below uses them
  // only when `values` has something in it.
  const lowest = written(Math.min(...values), 'temperature');
  const highest = written(Math.max(...values), 'temperature');
  return {
    block: {
      key: 'fertility',
      title: 'تست تخمک‌گذاری و دمای پایه',
      lines: [
        positive.length > 0
          ? `تست مثبت: ${positive.map(({ date }) => reportDate(date)).join('، ')}`
          : 'تست مثبتی ثبت نشده است.',
        `تست منفی: ${negative.length} روز`,
        values.length > 0
          ? `دمای پایه: ${values.length} روز ثبت، از ${lowest} تا ${highest} °C`
          : 'دمای پایه ثبت نشده است.',
      ],
      charts: lineChart(temperatures, 'temperature'),
    },
  };
}

export function measurementsSection({ mode, entryMap }: ReportRecords): Section {
  // Kinds without points are dropped once, here, so the lines, table and charts cover the same
  // kinds in the same order. The title goes by the mode's full list instead and doesn't change
  // with the data.
  const readings = readingsIn(mode)
    .map((reading) => ({ ...reading, points: metricPoints(entryMap, reading.kind) }))
    .filter(({ points }) => points.length > 0);
  const lines = readings.map(({ summary, points }) => summary(points));
  return {
    block: {
      key: 'measurements',
      title: readingsIn(mode).length > 1 ? 'اندازه‌ها' : readingTitles(mode),
      lines: lines.length > 0 ? lines : ['ثبتی در این بازه نیست.'],
      ...(readings.length > 0 && {
        table: {
          head: ['تاریخ', 'اندازه', 'مقدار'],
          rows: readings.flatMap(({ kind, points }) => readingRows(points, kind)),
        },
        pageLines: lines,
      }),
      charts: readings.flatMap(({ kind, points }) => lineChart(points, kind)),
    },
  };
}

/**
 * Rows are grouped by kind, not merged by date: kinds with 3 and 2 points give 5 rows, the first
 * kind's three on top.
 */
function readingRows(points: MetricPoint[], kind: NumericMetric): string[][] {
  const { title, unit } = reportWords(kind);
  return points.map(({ date, value }) => [
    reportDate(date),
    title,
    `${written(value, kind)} ${unit}`,
  ]);
}
