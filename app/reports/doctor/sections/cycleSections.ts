import { type DateKey, daysBetween } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { hasAny } from '@/cycle/data/dailyEntry';
import {
  type CompletedCycle,
  type CycleStats,
  cycleStats,
  gapsBetween,
  reportCycles,
} from '../../figures/cycles';
import { countedText, leftOutReasons } from '../../reportTexts';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate, reportDates } from '../reportWords';

const noPeriods = 'پریودی ثبت نشده است.';

export function cyclesSection({ snapshot, range, today }: ReportRecords): Section {
  const { completed, current } = reportCycles(snapshot, range);
  const stats = cycleStats(completed);
  const currentStart = current && reportDate(current.start);
  const currentDay = current && daysBetween(current.start, today) + 1;
  const pageLines = [
    ...(current ? [`چرخهٔ جاری از ${currentStart}، روز ${currentDay}`] : []),
    ...(stats ? [`میانگین طول چرخه: ${stats.averageLength} روز${spreadOf(stats)}`] : []),
  ];
  const lines = [...completed.map(cycleLine), ...pageLines];
  return {
    tiles: [
      ...(stats ? [{ label: 'میانگین طول چرخه', value: `${stats.averageLength} روز` }] : []),
      ...(stats?.period
        ? [{ label: 'میانگین طول پریود', value: `${stats.period.average} روز` }]
        : []),
      ...(completed.length > 0
        ? [{ label: 'چرخهٔ کامل در این بازه', value: String(completed.length) }]
        : []),
    ],
    overview: [
      ...(current ? [`آخرین شروع پریود: ${currentStart}؛ روز ${currentDay} چرخهٔ جاری`] : []),
      ...(completed.length > 0 ? [cyclesInShort(completed, stats)] : []),
    ],
    block: {
      key: 'cycles',
      title: 'چرخه‌ها',
      lines: lines.length > 0 ? lines : [noPeriodsIn(snapshot)],
      ...(completed.length > 0 && { table: cycleTable(completed), pageLines }),
      // A forgotten period would shrink all others beside its gap.
      charts: stats ? [cycleBars(completed.filter(({ leftOut }) => !leftOut))] : [],
    },
  };
}

const noPeriodsIn = (snapshot: ReportRecords['snapshot']) =>
  snapshot?.episodes.length ? 'بعد از بارداری هنوز پریودی ثبت نشده است.' : noPeriods;

const spreadOf = ({ minLength, maxLength }: CycleStats) =>
  minLength === maxLength ? '' : ` (از ${minLength} تا ${maxLength})`;

function cyclesInShort(completed: CompletedCycle[], stats: CycleStats | undefined): string {
  const leftOut = completed.flatMap((cycle) => cycle.leftOut ?? []);
  const reasons = [...new Set(leftOut)].map((reason) => leftOutReasons[reason]).join('، ');
  return [
    `${completed.length} چرخهٔ کامل`,
    ...(leftOut.length > 0 ? [`${leftOut.length} چرخه بیرون از میانگین (${reasons})`] : []),
    ...(stats ? [`طول چرخه از ${stats.minLength} تا ${stats.maxLength} روز`] : []),
  ].join('؛ ');
}

function cycleLine(cycle: CompletedCycle): string {
  const { start, length, periodLength, leftOut } = cycle;
  const period = periodLength ? `، پریود ${periodLength} روز` : '';
  const counted = leftOut ? `، در میانگین: ${countedText(cycle)}` : '';
  return `شروع ${reportDate(start)}: چرخهٔ ${length} روزه${period}${counted}`;
}

function cycleTable(cycles: CompletedCycle[]) {
  const isMixed = cycles.some(({ leftOut }) => leftOut);
  return {
    head: ['شروع چرخه', 'طول چرخه', 'طول پریود', ...(isMixed ? ['در میانگین'] : [])],
    rows: cycles.map((cycle) => [
      reportDate(cycle.start),
      `${cycle.length} روز`,
      cycle.periodLength ? `${cycle.periodLength} روز` : 'ثبت نشده',
      ...(isMixed ? [countedText(cycle)] : []),
    ]),
  };
}

const cycleBars = (cycles: CompletedCycle[]) => ({
  kind: 'cycles' as const,
  bars: cycles.map(({ start, length, periodLength }) => ({
    label: formatDateKey(start),
    length,
    period: periodLength ?? 0,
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
  const { mode, entries, details } = records;
  const afterPregnancy = records.periodDays.filter((day) => isAfterPregnancy(day, records));
  const periodDays = records.periodDays.filter((day) => !afterPregnancy.includes(day));
  const spotting = entries.filter((entry) => hasAny(entry, ['لکه‌بینی'])).map(({ date }) => date);
  const own = details.bleeding?.trim();
  return {
    block: {
      key: 'bleeding',
      title: 'خون‌ریزی و لکه‌بینی',
      lines: [
        ...(mode === 'pregnancy' ? [] : [`روزهای ثبت‌شدهٔ پریود: ${reportDates(periodDays)}`]),
        ...(afterPregnancy.length > 0
          ? [`خون‌ریزی پس از بارداری: ${reportDates(afterPregnancy)}`]
          : []),
        `لکه‌بینی: ${spotting.length} روز ثبت؛ ${reportDates(spotting)}`,
        own
          ? `توضیح کاربر دربارهٔ شدت خون‌ریزی، لخته و تعویض محصولات قاعدگی: ${own}`
          : 'شدت خون‌ریزی، وجود لخته و دفعات تعویض محصولات قاعدگی: ثبت نشده.',
      ],
      charts: [],
    },
  };
}

/** Bleeding that comes from a pregnancy: no period has begun since its end. */
const isAfterPregnancy = (day: DateKey, { snapshot }: ReportRecords): boolean =>
  (snapshot?.periodBlockedRanges ?? []).some(
    ({ end }) =>
      end && end <= day && !snapshot?.episodes.some(({ start }) => end < start && start <= day),
  );
