/*
 * Shows on how many days each symptom was logged, split by trimester. `symptomsByTrimester`
 * supplies one row per symptom, and `PregnancySymptoms` finds the largest total among them so that
 * `SymptomBar` can draw each row on the same scale. Below the card, `Comparison` sets the first
 * row's count in the previous trimester against the current one. Counts, titles and colours are
 * matched by position throughout, so their orders must agree.
 */
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { type Trimester, trimesterTitles } from 'domain/pregnancyCare';
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import type { Entries } from '../figures/days';
import { sum, symptomsByTrimester, type TrimesterCounts } from '../figures/pregnancy';
import { InsightNote } from '../kit/InsightNote';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { trimesterColors } from './trimesterColors';

type Props = { entries: Entries; today: DateKey; lmp: DateKey; trimester: Trimester };

export function PregnancySymptoms({ entries, today, lmp, trimester }: Props) {
  const { colors } = useTheme();
  const rows = symptomsByTrimester(entries, lmp);
  // The longest row fills the whole width and the others are measured against it. The 1 covers an
  // empty list, where `Math.max` would otherwise return minus infinity.
  const most = Math.max(1, ...rows.map(({ counts }) => sum(counts)));
  // `trimester` counts from 0, so in the second one it is 1 and the slice keeps two titles.
  // Trimesters still to come stay out of the legend and the labels.
  const reached = trimesterTitles.slice(0, trimester + 1);
  return (
    <ReportChapter id="symptoms" title="علائم" hint="تعداد روز در هر سه‌ماهه">
      <Card>
        <ReportTitle title="علائم در هر سه‌ماهه" detail="هر رنگ یک سه‌ماهه است" />
        {rows.map((row) => (
          <SymptomBar key={row.label} row={row} reached={reached} most={most} />
        ))}
        {rows.length > 0 ? (
          <Legend
            items={reached.map((label, index) => ({
              label,
              color: trimesterColors(colors)[index] ?? colors.home.accent,
            }))}
          />
        ) : (
          <ReportEmpty
            title="هنوز علامتی ثبت نشده"
            detail="علائم را در فرم ثبت روزانه انتخاب کن تا اینجا برای هر سه‌ماهه شمرده شود."
            action={{ label: 'ثبت علائم', onPress: () => openLog(today) }}
          />
        )}
      </Card>
      <Comparison row={rows[0]} trimester={trimester} />
    </ReportChapter>
  );
}

/**
 * `most` has to be the same number for every row, or the lengths of the bars could not be
 * compared.
 */
type BarProps = { row: TrimesterCounts; reached: string[]; most: number };

function SymptomBar({ row: { label, counts }, reached, most }: BarProps) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  // A screen reader gets the name of each trimester with its count, since the visible numbers are
  // only told apart by position and colour.
  const spoken = reached.map((name, index) => `${name} ${counts[index]} روز`).join('، ');
  // Colour and name are attached before the zero counts are filtered out. Filtering first would
  // shift the indexes and give a later trimester the colour of an earlier one.
  const parts = counts.map((count, index) => ({
    count,
    color: trimesterColors(colors)[index],
    name: trimesterTitles[index],
  }));
  // The counts serve as flex shares. With counts 2, 3 and 0 and `most` at 10, the bar has parts of
  // 2 and 3 and a neutral rest of 5; a row that reaches `most` gets no rest.
  return (
    <View accessible role="img" aria-label={toUiDigits(`${label}: ${spoken}`)} style={styles.block}>
      <View style={report.between}>
        <AppText weight="semibold" style={report.body}>
          {label}
        </AppText>
        <AppText style={report.muted}>{counts.slice(0, reached.length).join(' · ')}</AppText>
      </View>
      <View style={styles.bar}>
        {parts
          .filter(({ count }) => count > 0)
          .map(({ count, color, name }) => (
            <View key={name} style={[styles.part, { flex: count, backgroundColor: color }]} />
          ))}
        {sum(counts) < most && (
          <View
            style={[
              styles.part,
              { flex: most - sum(counts), backgroundColor: colors.home.pressed },
            ]}
          />
        )}
      </View>
    </View>
  );
}

/** The most frequent complaint, then and now. */
function Comparison({ row, trimester }: { row?: TrimesterCounts; trimester: Trimester }) {
  // In the first trimester the index is -1, which yields undefined, so there is nothing to compare
  // with.
  const before = row?.counts[trimester - 1];
  // A count of 0 also ends here: the sentence needs days on the earlier side. With counts 4, 2, 0
  // in the second trimester it tells of 4 days before and 2 so far.
  if (!row || !before) return null;
  return (
    <InsightNote
      tone="peach"
      icon="symptoms"
      text={[
        { strong: row.label },
        ` در ${trimesterTitles[trimester - 1]} ${before} روز ثبت شده بود و در ${trimesterTitles[trimester]} تا امروز ${row.counts[trimester]} روز.`,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.xs },
  bar: { flexDirection: 'row-reverse', gap: 2 },
  part: { height: 8, borderRadius: radius.pill },
});
