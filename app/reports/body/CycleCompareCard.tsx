import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { formatPastDate } from 'domain/jalali';
import { bodySymptoms } from 'domain/labels';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { hasAny } from '@/diary/dailyEntry';
import { type CompletedCycle, cycleKeys, reportCycles } from '../figures/cycles';
import { countDays, type Entries, loggedDays } from '../figures/days';
import { type CompareRow, CompareTable } from '../kit/CompareTable';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { countedText } from '../reportTexts';

type Props = {
  snapshot?: CycleSnapshot;
  entries: Entries;
  today: DateKey;
  title?: string;
  /** More to compare of the same cycles. */
  extraRows?: (cycles: CompletedCycle[]) => CompareRow[];
};

/** The last three whole cycles side by side, the newest at the right. */
export function CycleCompareCard(props: Props) {
  const { snapshot, entries, today, title, extraRows } = props;
  const report = useThemedStyles(reportStyles);
  const { completed, current } = reportCycles(snapshot, 3);
  const cycles = completed.reverse();
  if (cycles.length === 0)
    return (
      <Card>
        {title && <ReportTitle title={title} />}
        <ReportEmpty
          title="هنوز چرخهٔ کاملی نیست"
          detail="وقتی شروع دو پریود پشت سر هم ثبت شود، چرخه‌ها اینجا کنار هم می‌آیند."
        />
      </Card>
    );

  const logged = loggedDays(entries, snapshot?.periodDays);
  const ofEach = (label: string, value: (cycle: CompletedCycle, days: DateKey[]) => string) => ({
    label,
    values: cycles.map((cycle) => value(cycle, cycleKeys(cycle, today))),
  });
  const rows: CompareRow[] = [
    ofEach('طول چرخه', ({ length }) => `${length} روز`),
    ...(cycles.some(({ leftOut }) => leftOut) ? [ofEach('در میانگین', countedText)] : []),
    ofEach('طول پریود', ({ periodLength }) => (periodLength ? `${periodLength} روز` : '')),
    ofEach('روزهای علامت', (_, days) => {
      const symptomDays = countDays(entries, days, (entry) => hasAny(entry, bodySymptoms));
      return `${symptomDays} روز`;
    }),
    ...(extraRows?.(cycles) ?? []),
    ofEach('روزهای ثبت', ({ length }, days) => {
      const share = days.filter((day) => logged.has(day)).length / length;
      return `${Math.round(share * 100)}%`;
    }),
  ];
  return (
    <Card>
      {title && <ReportTitle title={title} />}
      <CompareTable columns={cycles.map(({ start }) => formatPastDate(start, today))} rows={rows} />
      {current && (
        <AppText style={report.tiny}>
          چرخهٔ جاری بعد از شروع پریود بعدی به این جدول اضافه می‌شود.
        </AppText>
      )}
    </Card>
  );
}
