/*
 * Charts the weight over the weeks of pregnancy against bands for the trimesters, with tiles for
 * water and activity below. `known`, the weights without their gaps, decides what appears: none
 * gives only the prompt, one gives the latest number and the prompt, two or more give the number
 * and the chart. The chart takes its scale from `known` but its points from the full list, whose
 * gaps keep each weight at its own week.
 */
import type { DateKey } from 'domain/dateKeys';
import { trimesterTitles } from 'domain/pregnancyCare';
import { StyleSheet } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import { MetricTiles } from '../body/MetricTiles';
import { LineChart } from '../charts/LineChart';
import type { Entries } from '../figures/days';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { bridged } from './bridged';
import { trimesterBands } from './trimesterColors';

/**
 * The place in `weights` is the week, and `null` marks a week without a weight. Dropping the nulls
 * before the chart would shift later weeks to the left.
 */
type Props = { entries: Entries; today: DateKey; weights: (number | null)[] };

/**
 * Ranges in weeks, matched by position with the colours and titles of the trimesters, so all three
 * have to keep the same order.
 */
const trimesterWeeks = [
  { from: 0, to: 13 },
  { from: 14, to: 27 },
  { from: 28, to: 40 },
];

export function PregnancyBody({ entries, today, weights }: Props) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const known = weights.filter((weight) => weight !== null);
  const latest = known.at(-1);
  // The fallbacks only matter if the lists differ in length: a colour without a range would get 0
  // to 0, and one without a title an empty label.
  const bands = trimesterBands(colors).map((color, index) => ({
    ...(trimesterWeeks[index] ?? { from: 0, to: 0 }),
    label: trimesterTitles[index] ?? '',
    color,
  }));
  return (
    <ReportChapter id="body" title="بدن" hint="کیلوگرم، از ثبت‌های خودت">
      <Card>
        <ReportTitle
          title="وزن در هفته‌های بارداری"
          trailing={
            latest !== undefined && (
              <AppText weight="bold" style={[report.big, styles.latest]}>
                {latest}
              </AppText>
            )
          }
        />
        {known.length >= 2 ? (
          <>
            <WeightChart weights={weights} known={known} bands={bands} />
            <Legend items={bands} />
          </>
        ) : (
          <ReportEmpty
            title="برای نمودار، دست‌کم دو هفته ثبت وزن لازم است"
            detail="وزن را در فرم ثبت روزانه وارد کن."
            action={{ label: 'ثبت وزن', onPress: () => openLog(today, 'weight') }}
          />
        )}
      </Card>
      <MetricTiles
        entries={entries}
        today={today}
        include={['water', 'activity']}
        showEmpty={false}
      />
    </ReportChapter>
  );
}

type ChartProps = {
  weights: (number | null)[];
  known: number[];
  bands: { from: number; to: number; color: string }[];
};

/**
 * Needs at least one known weight, as the smallest and largest of an empty list are infinite; the
 * caller shows it from two on.
 */
function WeightChart({ weights, known, bands }: ChartProps) {
  const { accent } = useTheme().colors.home;
  // A margin of 1 and rounding outwards keep the points off the edges: 61.4 to 64.2 gives a scale
  // from 60 to 66, with 63 as the middle label. Equal weights of 62 still get 61 to 63, so the
  // scale is never flat.
  const min = Math.floor(Math.min(...known) - 1);
  const max = Math.ceil(Math.max(...known) + 1);
  // The first line runs over the bridged weights without dots, and the second puts dots on the
  // logged weeks only, so filled gaps do not pass for records.
  return (
    <LineChart
      label={`وزن در ${known.length} هفته`}
      series={[
        { id: 'between', values: bridged(weights), color: accent },
        { id: 'logged', values: weights, color: accent, dots: true },
      ]}
      count={weights.length}
      min={min}
      max={max}
      bands={bands}
      yLabels={[max, Math.round((min + max) / 2), min].map(String)}
      xLabels={['هفته 0', 'هفته 13', 'هفته 27', 'هفته 40']}
    />
  );
}

const styles = StyleSheet.create({ latest: { fontSize: 20, lineHeight: 30 } });
