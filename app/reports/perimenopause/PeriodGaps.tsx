/*
 * Turns the first days of periods into a card with a line of the recent ones, the days since the
 * last, and the shortest and longest gap. Without any start it asks for one to be logged instead.
 * The line, the tiles and the heading all work from the same short list, so they never speak of
 * different periods.
 */
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { PeriodLine } from '../charts/PeriodLine';
import { gapsBetween } from '../figures/cycles';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';

/** How far her recent periods lie apart. */
export function PeriodGaps({ today, starts: all }: { today: DateKey; starts: DateKey[] }) {
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  // The list has to run from oldest to newest, since its tail is taken as the recent part and its
  // last item as the latest period. Six starts have five gaps between them.
  const starts = all.slice(-6);
  const last = starts.at(-1);
  // This return comes after the hooks, so their order stays the same when the first period is
  // logged. Below it `last` is known to be a date.
  if (!last)
    return (
      <Card>
        <ReportTitle title="فاصلهٔ پریودها" />
        <ReportEmpty
          title="هنوز پریودی ثبت نشده"
          detail="تاریخ پریودها را ثبت کن تا فاصلهٔ آن‌ها را کنار علائم ببینی."
          action={{ label: 'ثبت پریود', onPress: openPeriodEditor }}
        />
      </Card>
    );

  const gaps = gapsBetween(starts);
  const since = daysBetween(last, today);
  // Gaps of 28, 35 and 31 days give 28 and 35; a single gap fills both tiles with the same number.
  // Without gaps `Math.min` and `Math.max` give infinities, so the tiles must stay behind the
  // `gaps.length` check.
  const tiles = [
    { label: 'کوتاه‌ترین فاصله', days: Math.min(...gaps) },
    { label: 'بلندترین فاصله', days: Math.max(...gaps) },
  ];
  return (
    <Card>
      <ReportTitle
        title="فاصلهٔ پریودها"
        detail={`آخرین پریود: ${formatDateKey(last)} · ${since === 0 ? 'امروز' : `${since} روز پیش`}`}
      />
      <PeriodLine label="فاصلهٔ پریودهای اخیر" starts={starts} today={today} />
      {gaps.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map(({ label, days }) => (
            <View key={label} style={styles.tile}>
              <AppText style={report.tiny}>{label}</AppText>
              <AppText weight="bold" style={report.body}>{`${days} روز`}</AppText>
            </View>
          ))}
        </View>
      )}
      <AppText style={report.tiny}>فاصله‌ها از تاریخ‌هایی که ثبت کرده‌ای محاسبه شده‌اند.</AppText>
    </Card>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    tiles: { flexDirection: 'row-reverse', gap: spacing.sm },
    tile: {
      flex: 1,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: home.background,
    },
  });
