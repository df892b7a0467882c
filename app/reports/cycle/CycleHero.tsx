import type { CyclePrediction } from 'domain/api/cycle';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import type { CycleInputs } from '../chapterInputs';
import { cycleStats, reportCycles } from '../figures/cycles';
import { HeroHead } from '../kit/HeroHead';
import { ReportHero } from '../kit/ReportHero';
import { CycleProgress } from './CycleProgress';
import { HeroTile } from './HeroTile';
import { NoPeriodYet } from './NoPeriodYet';
import { type Spread, spreadText } from './spreadText';

/** Where she stands in her cycle, and how long her cycles and periods usually are. */
export function CycleHero({ snapshot, range }: CycleInputs) {
  const styles = useThemedStyles(sheet);
  const prediction = snapshot?.prediction;
  if (!prediction?.anchorStart || !prediction.cycleDay)
    return (
      <NoPeriodYet
        snapshot={snapshot}
        detail="اولین روز آخرین پریودت را ثبت کن تا گزارش چرخه ساخته شود."
      />
    );

  const { completed, current } = reportCycles(snapshot, range);
  const stats = cycleStats(completed);
  return (
    <ReportHero>
      <HeroHead eyebrow="چرخهٔ تو در یک نگاه" />
      <AppText weight="bold" role="heading" style={styles.title}>
        {`روز ${prediction.cycleDay} چرخه`}
      </AppText>
      <Forecast prediction={prediction} day={prediction.cycleDay} />
      <View style={styles.tiles}>
        {stats ? (
          <SpreadTile
            label="طول چرخه"
            value={stats.averageLength}
            spread={{ count: stats.count, min: stats.minLength, max: stats.maxLength }}
          />
        ) : (
          <HeroTile label="طول چرخه" detail="با شروع پریود بعدی معلوم می‌شود" />
        )}
        {stats?.period ? (
          <SpreadTile label="طول پریود" value={stats.period.average} spread={stats.period} />
        ) : current?.periodDays ? (
          <HeroTile label="طول پریود" value={current.periodDays} detail="همین پریود" />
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

function Forecast({ prediction, day }: { prediction: CyclePrediction; day: number }) {
  const styles = useThemedStyles(sheet);
  const { estimatedLength: length, periodStart } = prediction;
  if (!length) return <AppText style={styles.note}>پریود بعدی هنوز تخمین زده نشده.</AppText>;
  return (
    <CycleProgress
      day={day}
      length={length}
      next={periodStart ? formatDateKey(periodStart) : undefined}
    />
  );
}

const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    title: { ...homeTypography.greeting, color: reportHero.ink },
    note: { ...homeTypography.caption, color: reportHero.muted },
    tiles: { flexDirection: 'row-reverse', gap: spacing.sm, marginTop: spacing.sm },
  });
