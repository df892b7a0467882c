import type { CyclePrediction } from 'domain/api/cycle';
import { daysToPeriod } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import { insteadOfForecast } from '@/cycle/data/predictionTexts';
import type { CycleInputs } from '../chapterInputs';
import { cycleStats, reportCycles } from '../figures/cycles';
import { HeroHead } from '../kit/HeroHead';
import { ReportHero } from '../kit/ReportHero';
import { CycleProgress } from './CycleProgress';
import { HeroTile } from './HeroTile';
import { NoPeriodYet } from './NoPeriodYet';
import { type Spread, spreadText } from './spreadText';

/** Where she stands in her cycle, and how long her cycles and periods usually are. */
export function CycleHero({ snapshot, today, range }: CycleInputs) {
  const styles = useThemedStyles(sheet);
  const { anchorStart, cycleDay } = snapshot?.prediction ?? {};
  if (!snapshot || !anchorStart || !cycleDay)
    return (
      <NoPeriodYet
        snapshot={snapshot}
        detail="اولین روز آخرین پریودت را ثبت کن تا گزارش چرخه ساخته شود."
      />
    );

  const { completed, current } = reportCycles(snapshot, range);
  const stats = cycleStats(completed);
  // On its first day a period is one day long; later a lone day tells nothing.
  const currentPeriod = current?.periodLength ?? (cycleDay === 1 ? 1 : undefined);
  const instead = insteadOfForecast(snapshot);
  return (
    <ReportHero>
      <HeroHead eyebrow="چرخهٔ تو در یک نگاه" />
      <AppText weight="bold" role="heading" style={styles.title}>
        {`روز ${cycleDay} چرخه`}
      </AppText>
      {instead ? (
        <AppText style={styles.note}>{instead}</AppText>
      ) : (
        <Forecast prediction={snapshot.prediction} day={cycleDay} today={today} />
      )}
      <View style={styles.tiles}>
        {stats ? (
          <SpreadTile
            label="طول چرخه"
            value={stats.averageLength}
            spread={{ count: stats.count, min: stats.minLength, max: stats.maxLength }}
          />
        ) : (
          <HeroTile
            label="طول چرخه"
            detail={
              completed.length > 0
                ? 'چرخه‌های این بازه در میانگین حساب نمی‌شوند'
                : 'با شروع پریود بعدی معلوم می‌شود'
            }
          />
        )}
        {stats?.period ? (
          <SpreadTile label="طول پریود" value={stats.period.average} spread={stats.period} />
        ) : currentPeriod ? (
          <HeroTile label="طول پریود" value={currentPeriod} detail="همین پریود" />
        ) : (
          <HeroTile label="طول پریود" detail="با ثبت روزهای پریود معلوم می‌شود" />
        )}
      </View>
    </ReportHero>
  );
}

function SpreadTile({ label, value, spread }: { label: string; value: number; spread: Spread }) {
  return <HeroTile label={label} value={value} detail={spreadText(spread)} />;
}

type ForecastProps = { prediction: CyclePrediction; day: number; today: DateKey };

function Forecast({ prediction, day, today }: ForecastProps) {
  const styles = useThemedStyles(sheet);
  const { estimatedLength, periodStart } = prediction;
  if (!estimatedLength || !periodStart)
    return <AppText style={styles.note}>پریود بعدی هنوز تخمین زده نشده.</AppText>;
  return (
    <CycleProgress
      day={day}
      length={estimatedLength}
      next={formatDateKey(periodStart)}
      daysLeft={daysToPeriod(prediction, today) ?? 0}
    />
  );
}

const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    title: { ...homeTypography.greeting, color: reportHero.ink },
    note: { ...homeTypography.caption, color: reportHero.muted },
    tiles: { flexDirection: 'row-reverse', gap: spacing.sm, marginTop: spacing.sm },
  });
