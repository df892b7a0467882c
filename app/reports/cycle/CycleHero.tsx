/*
 * Draws the top card of the cycle report: the day of the cycle, a forecast and two tiles with the
 * usual lengths. Data flows from the snapshot through reportCycles to cycleStats, while the
 * forecast reads the snapshot's prediction directly. Without a day to count from, NoCycle takes
 * the place of the whole card. A text from insteadOfForecast replaces the forecast but leaves the
 * tiles standing.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import { outlookOn } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { meaningOf } from 'domain/life/meanings';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { insteadOfForecast } from '@/cycle/rules/predictionTexts';
import type { CycleInputs } from '../chapterInputs';
import { cycleStats, reportCycles } from '../figures/cycles';
import { HeroHead } from '../kit/HeroHead';
import { ReportHero } from '../kit/ReportHero';
import { CycleProgress } from './CycleProgress';
import { HeroTile } from './HeroTile';
import { NoCycle } from './NoCycle';
import { type Spread, spreadText } from './spreadText';

/** Where she stands in her cycle, and how long her cycles and periods usually are. */
export function CycleHero({ snapshot, today, range }: CycleInputs) {
  // The hook stands before the early return, because hooks must run in the same order on each
  // render.
  const styles = useThemedStyles(sheet);
  const { anchorStart, cycleDay } = snapshot?.prediction ?? {};
  // Besides a snapshot it takes a start, a day and a life stage with cycles. The tests go by
  // truthiness, so null and a day of 0 count as missing too, and below this line all of them are
  // known to be set.
  if (!snapshot || !anchorStart || !cycleDay || !meaningOf(snapshot.life.stage).hasCycles)
    return (
      <NoCycle
        snapshot={snapshot}
        detail="اولین روز آخرین پریودت را ثبت کن تا گزارش چرخه ساخته شود."
      />
    );

  // The figures follow the chosen range, while the day and the forecast come from the prediction
  // and do not change with it.
  const { completed, current } = reportCycles(snapshot, range);
  // May be undefined even with completed cycles, when none of them counts for an average; the
  // length tile tells that case apart from having no completed cycle yet.
  const stats = cycleStats(completed);
  // On its first day a period is one day long; later a lone day tells nothing.
  const currentPeriod = current?.periodLength ?? (cycleDay === 1 ? 1 : undefined);
  // Wins over the forecast whenever it gives a text, so an estimate and the reason for having none
  // never stand together.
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
        <Forecast snapshot={snapshot} day={cycleDay} today={today} />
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
            {...(completed.length > 0 || snapshot.life.method
              ? { none: 'بدون میانگین', detail: 'چرخه‌های این بازه در میانگین حساب نمی‌شوند' }
              : { detail: 'با شروع پریود بعدی معلوم می‌شود' })}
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

/**
 * The average is the big number and the spread becomes the line below it, so both must come from
 * the same set of cycles.
 */
function SpreadTile({ label, value, spread }: { label: string; value: number; spread: Spread }) {
  return <HeroTile label={label} value={value} detail={spreadText(spread)} />;
}

type ForecastProps = { snapshot: CycleSnapshot; day: number; today: DateKey };

/**
 * Either all three parts of an estimate are there or a plain note stands in; CycleProgress divides
 * by the length, so a length of 0 must not reach it.
 */
function Forecast({ snapshot, day, today }: ForecastProps) {
  const styles = useThemedStyles(sheet);
  const { estimatedLength, periodStart } = snapshot.prediction;
  const outlook = outlookOn(snapshot, today);
  if (!estimatedLength || !periodStart || !outlook)
    return <AppText style={styles.note}>پریود بعدی هنوز تخمین زده نشده.</AppText>;
  return (
    <CycleProgress
      day={day}
      length={estimatedLength}
      next={formatDateKey(periodStart)}
      outlook={outlook}
    />
  );
}

const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    title: { ...homeTypography.greeting, color: reportHero.ink },
    note: { ...homeTypography.caption, color: reportHero.muted },
    tiles: { flexDirection: 'row-reverse', gap: spacing.sm, marginTop: spacing.sm },
  });
