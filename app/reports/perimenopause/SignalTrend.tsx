/*
 * Draws one line for each sign, with the number of days it was logged in each month. `signalsOf`
 * gives the signs and their colours, `monthlyDays` the counts, and both the legend and the chart
 * read the joined `trends`, so colours and order match. All lines share one scale, which starts at
 * 0.
 */
import type { DateKey } from 'domain/dateKeys';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import { LineChart } from '../charts/LineChart';
import type { Entries } from '../figures/days';
import { monthlyDays } from '../figures/months';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { signalsOf } from './signals';

type Props = { entries: Entries; today: DateKey; months: number };

/** The same signs month by month. */
export function SignalTrend({ entries, today, months }: Props) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const trends = signalsOf(colors).map((signal) => ({
    ...signal,
    counts: monthlyDays(entries, signal.labels, today, months),
  }));
  // The floor of 4 keeps the scale from collapsing when little or nothing was logged.
  const peak = Math.max(4, ...trends.flatMap(({ counts }) => counts.map(({ days }) => days)));
  // Rounds up to an even number so that the middle label is whole: a peak of 7 gives the labels 8,
  // 4 and 0, while 6 stays 6.
  const top = peak + (peak % 2);
  // The first sign can name the months for all, as each was counted over the same span.
  const names = trends[0]?.counts.map(({ label }) => label) ?? [];
  // Beyond 6 months only the first, middle and last names are kept: of 12, those at 0, 6 and 11.
  // The middle one needs an even number of months.
  return (
    <Card>
      <ReportTitle title={`روند ${months} ماه`} detail="تعداد روزهای ثبت‌شده در هر ماه" />
      <Legend items={trends.map(({ label, strong }) => ({ label, color: strong, line: true }))} />
      <LineChart
        label="روند ماهانهٔ علائم"
        series={trends.map(({ label, strong, counts }) => ({
          id: label,
          values: counts.map(({ days }) => days),
          color: strong,
          dots: true,
        }))}
        count={months}
        min={0}
        max={top}
        height={150}
        yLabels={[top, top / 2, 0].map(String)}
        xLabels={
          months <= 6
            ? names
            : names.filter((_, index) => [0, months / 2, months - 1].includes(index))
        }
      />
      <AppText style={report.tiny}>ماه جاری هنوز تمام نشده است.</AppText>
    </Card>
  );
}
