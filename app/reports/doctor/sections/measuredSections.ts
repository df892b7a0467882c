import { formatDateKey } from 'domain/jalali';
import { lhNegative, lhPositive } from 'domain/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import { mean } from '../../figures/cycles';
import { type MetricPoint, metricPoints } from '../../figures/metrics';
import type { ReportChart, Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate, reportNumber } from '../reportWords';

const kinds = {
  weight: { title: 'وزن', unit: 'کیلوگرم', decimals: 1 },
  temperature: { title: 'دمای پایه', unit: '°C', decimals: 2 },
} as const;

type Kind = keyof typeof kinds;

const written = (value: number, kind: Kind) => reportNumber(value, kinds[kind].decimals);

/** One reading makes no line. */
function lineChart(points: MetricPoint[], kind: Kind): ReportChart[] {
  if (points.length < 2) return [];
  const { title, unit } = kinds[kind];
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
  const weights = metricPoints(entryMap, 'weight');
  const temperatures = mode === 'cycle' ? metricPoints(entryMap, 'temperature') : [];
  const lines = [...weightLine(weights), ...temperatureLine(temperatures)];
  const rows = [...readingRows(weights, 'weight'), ...readingRows(temperatures, 'temperature')];
  return {
    block: {
      key: 'measurements',
      title: mode === 'cycle' ? 'اندازه‌ها' : 'وزن',
      lines: lines.length > 0 ? lines : ['ثبتی در این بازه نیست.'],
      ...(rows.length > 0 && {
        table: { head: ['تاریخ', 'اندازه', 'مقدار'], rows },
        pageLines: lines,
      }),
      charts: [...lineChart(weights, 'weight'), ...lineChart(temperatures, 'temperature')],
    },
  };
}

function weightLine(weights: MetricPoint[]): string[] {
  const [first] = weights;
  const last = weights.at(-1);
  if (!first || !last) return [];
  const reading = ({ date, value }: MetricPoint) =>
    `${written(value, 'weight')} کیلوگرم (${reportDate(date)})`;
  return [`وزن: اولین ثبت ${reading(first)}، آخرین ثبت ${reading(last)}`];
}

function temperatureLine(temperatures: MetricPoint[]): string[] {
  if (temperatures.length === 0) return [];
  const average = written(mean(temperatures.map(({ value }) => value)), 'temperature');
  return [`دمای پایه: ${temperatures.length} روز ثبت، میانگین ${average} °C`];
}

const readingRows = (points: MetricPoint[], kind: Kind): string[][] =>
  points.map(({ date, value }) => [
    reportDate(date),
    kinds[kind].title,
    `${written(value, kind)} ${kinds[kind].unit}`,
  ]);
