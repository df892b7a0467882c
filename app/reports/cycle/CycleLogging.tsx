/*
 * Shows up to six cycles as rows of day cells, coloured by whether something was logged. The rows
 * come from reportCycles and cycleKeys, the colours from one set of logged days that all rows
 * share. All rows get the same number of cells, so equal days of different cycles stand under each
 * other. Without a cycle, a note takes the place of the legend.
 */
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import type { CycleInputs } from '../chapterInputs';
import { DayCells } from '../charts/DayCells';
import { cycleKeys, reportCycles } from '../figures/cycles';
import { loggedDays } from '../figures/days';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportNote } from '../kit/ReportNote';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';

/** A map of the days on which she logged something, a row for each cycle. */
export function CycleLogging({ snapshot, entries, today, range }: CycleInputs) {
  const { cycleRing, home } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  // The list is turned around before it is cut, so the six rows kept are the last six of the
  // range, the last one on top. A running cycle is labelled as such, any other by the month it
  // starts in.
  const rows = reportCycles(snapshot, range)
    .all.reverse()
    .slice(0, 6)
    .map((cycle) => ({
      start: cycle.start,
      label: cycle.current ? 'جاری' : formatDateKey(cycle.start, 'MMMM'),
      days: cycleKeys(cycle, today),
    }));
  // Period days go in beside the diary entries. A set makes the lookup for each cell cheap.
  const logged = loggedDays(entries, snapshot?.periodDays);
  // At least 28 cells and at most 40: cycles of 26 and 31 days give 31 cells, and of a cycle of 45
  // days the last five are not drawn. With no rows the spread is empty and 28 remains.
  const width = Math.min(40, Math.max(28, ...rows.map(({ days }) => days.length)));
  return (
    <ReportChapter id="logging" title="ثبت‌ها" hint="هر خانه یک روز">
      <Card>
        <ReportTitle title="روزهایی که ثبت کردی" detail="هر ردیف یک چرخه است و روز اول سمت راست" />
        {rows.map(({ start, label, days }) => (
          <View key={start} style={styles.row}>
            <AppText
              numberOfLines={1}
              maxFontSizeMultiplier={1.3}
              style={[report.tiny, styles.label]}
            >
              {label}
            </AppText>
            <DayCells
              size={12}
              cells={Array.from({ length: width }, (_, index) => {
                const day = days[index];
                // Past the end of a shorter cycle the cell stays undefined, which keeps its place
                // in the row and sets it apart from a day without a log.
                if (!day) return undefined;
                return logged.has(day) ? cycleRing.fertile : home.pressed;
              })}
            />
          </View>
        ))}
        {rows.length > 0 ? (
          <Legend
            items={[
              { label: 'ثبت‌شده', color: cycleRing.fertile },
              { label: 'بدون ثبت', color: home.pressed },
            ]}
          />
        ) : (
          <ReportNote text="بعد از ثبت پریود، روزهای هر چرخه اینجا دیده می‌شوند." />
        )}
      </Card>
    </ReportChapter>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
  label: { width: 52 },
});
