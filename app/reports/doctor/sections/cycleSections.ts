import { daysBetween } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { hasAny } from '@/cycle/data/dailyEntry';
import { type CompletedCycle, cycleStats, gapsBetween, reportCycles } from '../../figures/cycles';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate, reportDates } from '../reportWords';

const noPeriods = 'پریودی ثبت نشده است.';

export function cyclesSection({ snapshot, range, today }: ReportRecords): Section {
  const { completed, current } = reportCycles(snapshot, range);
  const stats = cycleStats(completed);
  const currentStart = current && reportDate(current.start);
  const currentDay = current && daysBetween(current.start, today) + 1;

  const spread =
    stats && stats.minLength !== stats.maxLength
      ? ` (از ${stats.minLength} تا ${stats.maxLength})`
      : '';
  const pageLines = [
    ...(current ? [`چرخهٔ جاری از ${currentStart}، روز ${currentDay}`] : []),
    ...(stats ? [`میانگین طول چرخه: ${stats.averageLength} روز${spread}`] : []),
  ];
  const lines = [...completed.map(cycleLine), ...pageLines];
  return {
    tiles: stats && [
      { label: 'میانگین طول چرخه', value: `${stats.averageLength} روز` },
      ...(stats.period
        ? [{ label: 'میانگین طول پریود', value: `${stats.period.average} روز` }]
        : []),
      { label: 'چرخهٔ کامل در این بازه', value: String(stats.count) },
    ],
    overview: [
      ...(current ? [`آخرین شروع پریود: ${currentStart}؛ روز ${currentDay} چرخهٔ جاری`] : []),
      ...(stats
        ? [`${stats.count} چرخهٔ کامل؛ طول چرخه از ${stats.minLength} تا ${stats.maxLength} روز`]
        : []),
    ],
    block: {
      key: 'cycles',
      title: 'چرخه‌ها',
      lines: lines.length > 0 ? lines : [noPeriods],
      ...(stats
        ? { table: cycleTable(completed), pageLines, charts: [cycleBars(completed)] }
        : { charts: [] }),
    },
  };
}

function cycleLine({ start, length, periodDays }: CompletedCycle): string {
  const period = periodDays > 0 ? `، پریود ${periodDays} روز` : '';
  return `شروع ${reportDate(start)}: چرخهٔ ${length} روزه${period}`;
}

const cycleTable = (cycles: CompletedCycle[]) => ({
  head: ['شروع چرخه', 'طول چرخه', 'طول پریود'],
  rows: cycles.map(({ start, length, periodDays }) => [
    reportDate(start),
    `${length} روز`,
    periodDays > 0 ? `${periodDays} روز` : 'ثبت نشده',
  ]),
});

const cycleBars = (cycles: CompletedCycle[]) => ({
  kind: 'cycles' as const,
  bars: cycles.map(({ start, length, periodDays }) => ({
    label: formatDateKey(start),
    length,
    period: periodDays,
  })),
});

export function periodsSection({ snapshot, days, today }: ReportRecords): Section {
  const inRange = new Set(days);
  const recorded = snapshot?.episodes.map(({ start }) => start) ?? [];
  const starts = recorded.filter((day) => inRange.has(day));
  const frame = { key: 'periods', title: 'پریودها' } as const;
  const last = starts.at(-1);
  if (!last) return { block: { ...frame, lines: [noPeriods], charts: [] } };

  const gaps = gapsBetween(starts).map((gap) => `${gap} روز`);
  const since = daysBetween(last, today);
  const sinceLine = `از آخرین شروع ${since} روز گذشته است.`;
  return {
    tiles: [{ label: 'از آخرین شروع پریود', value: `${since} روز` }],
    block: {
      ...frame,
      lines: [
        `شروع پریودها: ${starts.map(reportDate).join('، ')}`,
        ...(gaps.length > 0 ? [`فاصله‌ها: ${gaps.join('، ')}`] : []),
        sinceLine,
      ],
      table: {
        head: ['شروع پریود', 'فاصله با شروع قبلی'],
        rows: starts.map((start, index) => [reportDate(start), gaps[index - 1] ?? '-']),
      },
      pageLines: [sinceLine],
      charts: [],
    },
  };
}

export function bleedingSection(records: ReportRecords): Section {
  const { mode, entries, periodDays, details } = records;
  const spotting = entries.filter((entry) => hasAny(entry, ['لکه‌بینی'])).map(({ date }) => date);
  const own = details.bleeding?.trim();
  return {
    block: {
      key: 'bleeding',
      title: 'خون‌ریزی و لکه‌بینی',
      lines: [
        ...(mode === 'pregnancy' ? [] : [`روزهای ثبت‌شدهٔ پریود: ${reportDates(periodDays)}`]),
        `لکه‌بینی: ${spotting.length} روز ثبت؛ ${reportDates(spotting)}`,
        own
          ? `توضیح کاربر دربارهٔ شدت خون‌ریزی، لخته و تعویض محصولات قاعدگی: ${own}`
          : 'شدت خون‌ریزی، وجود لخته و دفعات تعویض محصولات قاعدگی: ثبت نشده.',
      ],
      charts: [],
    },
  };
}
