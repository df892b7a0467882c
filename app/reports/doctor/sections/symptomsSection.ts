/*
 * Ranks logged complaints by their number of days and shows them as lines, a dated table and a
 * pattern chart. The mode decides which labels are ranked, and patternChart then lays them out by
 * trimester, month or day of the cycle. The month and cycle charts take their labels from the top
 * of the ranking, while the trimester chart is given the entries without labels.
 */
import { parseISODate } from 'domain/dateKeys';
import { bodySymptoms, moodCalm, moodLow } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
import { reportCycles } from '../../figures/cycles';
import { rankLabels } from '../../figures/days';
import { countsMonths } from '../../ranges';
import type { ReportChart, Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { cycleDayPattern, monthPattern, trimesterPattern } from '../patternTables';
import { reportDates } from '../reportWords';
import { isOn } from '../toldRecords';

/**
 * Limits the charts alone; the lines and the table hold the whole ranking.
 */
const MOST_ROWS = 10;
const dashMeans = 'خط تیره یعنی ثبتی وجود ندارد؛ به معنی نبود علامت نیست.';

const complaintsOf: Record<ReportRecords['mode'], string[]> = {
  cycle: [...bodySymptoms, ...moodLow],
  perimenopause: [...bodySymptoms, ...moodLow],
  ttc: bodySymptoms,
  pregnancy: bodySymptoms,
};

export function symptomsSection(records: ReportRecords): Section {
  const { mode, entries, entryMap, days, details } = records;
  // The limit is passed because rankLabels would otherwise stop at four labels.
  const rank = (labels: string[]) => rankLabels(entryMap, days, labels, labels.length);
  const complaints = rank(complaintsOf[mode]);
  // A good mood is none, however often it came.
  const ranked = [...complaints, ...(mode === 'cycle' ? rank(moodCalm) : [])];
  // Taken from `complaints`, not `ranked`: a calm mood on 20 days doesn't push out a headache on
  // 3.
  const top = complaints.slice(0, 3).map(({ label, days }) => `${label} (${days} روز)`);
  const own = details.symptoms?.trim();
  // The dates come from `entries`, but the counts come from `entryMap` over `days`. The two
  // columns of the table agree only while these cover the same days.
  const datesOf = (label: string) =>
    entries.filter((entry) => hasAny(entry, [label])).map(({ date }) => date);
  return {
    overview: top.length > 0 ? [`بیشترین روزهای ثبت علائم: ${top.join('، ')}`] : [],
    block: {
      key: 'symptoms',
      title: 'علائم (تعداد روز)',
      lines:
        ranked.length > 0
          ? ranked.map(({ label, days }) => `${label}: ${days}`)
          : ['علامتی ثبت نشده است.'],
      pageLines: [
        own
          ? `توضیح کاربر دربارهٔ شدت و تأثیر علائم بر فعالیت روزانه: ${own}`
          : 'شدت علائم و تأثیر بر فعالیت روزانه: ثبت نشده.',
      ],
      ...(ranked.length > 0 && {
        table: {
          head: ['علامت', 'تعداد روز', 'تاریخ ثبت'],
          rows: ranked.map(({ label, days }) => [label, String(days), reportDates(datesOf(label))]),
        },
      }),
      charts: patternChart(
        records,
        ranked.slice(0, MOST_ROWS).map(({ label }) => label),
      ),
    },
  };
}

/** When the most frequent complaints came. */
function patternChart(records: ReportRecords, labels: string[]): ReportChart[] {
  const { mode, snapshot, entryMap, periodDays, today, lmp, range } = records;
  if (mode === 'pregnancy') {
    // Trimesters are counted from `lmp`, so a missing or unreadable one means no chart.
    if (!lmp || !parseISODate(lmp)) return [];
    return chartOf(
      trimesterPattern(entryMap, lmp, MOST_ROWS, today),
      `هر خانه: تعداد روزهایی که علامت در آن سه‌ماهه تا تاریخ گزارش ثبت شده است. «نرسیده» یعنی آن سه‌ماهه هنوز شروع نشده است. ${dashMeans}`,
    );
  }
  // With the cycles section off the chart falls back to calendar months, so it tells nothing of
  // cycle days.
  if (countsMonths(records) || !isOn(records, 'cycles'))
    return chartOf(
      monthPattern(entryMap, labels, today, range),
      `هر خانه: تعداد روزهای ثبت علامت در ماه. ${dashMeans}`,
    );
  // `all` includes the running cycle but the caption's number doesn't: 3 whole cycles and a
  // running one put 4 in the table, and the caption says 3 and then mentions the current one.
  const { all, completed, current } = reportCycles(snapshot, range);
  const running = current ? ' و چرخهٔ جاری تا تاریخ گزارش' : '';
  return chartOf(
    cycleDayPattern(all, entryMap, periodDays, labels, today),
    `بررسی ${completed.length} چرخهٔ کامل${running}. هر خانه تعداد چرخه‌های دارای ثبت است. ردیف «چرخه‌های قابل بررسی» فقط چرخه‌هایی را می‌شمارد که به آن روز رسیده‌اند. ${dashMeans}`,
  );
}

const chartOf = (table: ReturnType<typeof cycleDayPattern>, label: string): ReportChart[] =>
  table ? [{ kind: 'pattern', label, ...table }] : [];
