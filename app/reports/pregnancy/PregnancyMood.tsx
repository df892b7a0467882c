/*
 * Shows how many days of each recent pregnancy week were logged with a calm mood and how many with
 * a low one. `moodByWeek` reduces the entries to two counts per week, `PregnancyMood` gives each
 * week a column, and `Bar` turns one count into a height. If no week has a count, the chart and
 * its legend give way to an empty state whose button opens the log for today.
 */
import type { DateKey } from 'domain/dateKeys';
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Legend } from '@/core/widgets/Legend';
import type { Entries } from '../figures/days';
import { moodByWeek } from '../figures/pregnancy';
import { ReportChapter } from '../kit/ReportChapter';
import { ReportEmpty } from '../kit/ReportEmpty';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';

/**
 * The height that stands for seven days, so three days give a bar of 3 / 7 * 96, about 41. The
 * column has this same fixed height, which keeps the weeks comparable.
 */
const HEIGHT = 96;

type Props = { entries: Entries; today: DateKey; lmp: DateKey };

export function PregnancyMood({ entries, today, lmp }: Props) {
  const { home } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  // The hint of the chapter takes its number from the length of this list, so it follows however
  // many weeks come back.
  const weeks = moodByWeek(entries, lmp, today);
  // Looks at the counts and not at the length of the list, so weeks that are all zero still lead
  // to the empty state.
  const isLogged = weeks.some(({ calm, low }) => calm > 0 || low > 0);
  return (
    <ReportChapter id="mood" title="حال" hint={`${weeks.length} هفتهٔ اخیر`}>
      <Card>
        <ReportTitle
          title="حال تو در هفته‌های اخیر"
          detail="تعداد روزهای هر هفته که حال آرام یا حال سخت ثبت کرده‌ای"
        />
        {isLogged ? (
          <>
            <View style={styles.weeks}>
              {weeks.map(({ week, calm, low }) => (
                <View
                  key={week}
                  accessible
                  role="img"
                  aria-label={`هفتهٔ ${week}: ${calm} روز حال آرام، ${low} روز حال سخت`}
                  style={styles.week}
                >
                  <View style={styles.column}>
                    <Bar days={low} color={home.lilac} />
                    <Bar days={calm} color={home.sage} />
                  </View>
                  <AppText style={[report.tiny, styles.number]}>{week}</AppText>
                </View>
              ))}
            </View>
            <Legend
              items={[
                { label: 'حال آرام', color: home.sage },
                { label: 'حال سخت', color: home.lilac },
              ]}
            />
          </>
        ) : (
          <ReportEmpty
            title="هنوز حالی ثبت نشده"
            detail="حالت را در فرم ثبت روزانه انتخاب کن تا هفته‌به‌هفته اینجا دیده شود."
            action={{ label: 'ثبت حال', onPress: () => openLog(today) }}
          />
        )}
      </Card>
    </ReportChapter>
  );
}

/** A day can be both, so two bars may be taller than a week: they then share the height. */
const Bar = ({ days, color }: { days: number; color: string }) =>
  days > 0 && (
    <View style={[styles.bar, { height: (days / 7) * HEIGHT, backgroundColor: color }]} />
  );

/**
 * `flex-end` stands the bars on the floor of the column, and `flexShrink` lets them give way when
 * together they ask for too much: 5 low and 4 calm days want about 125 with the gap, but get 96.
 */
const styles = StyleSheet.create({
  weeks: { flexDirection: 'row-reverse', gap: spacing.sm },
  week: { flex: 1 },
  column: { height: HEIGHT, justifyContent: 'flex-end', gap: 2 },
  bar: { flexShrink: 1, borderRadius: 5 },
  number: { textAlign: 'center' },
});
