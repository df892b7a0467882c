/*
 * Puts together the opening card of the pregnancy report: the days left, an arc of the weeks, a
 * legend and three figures. The week, due date and trimester arrive ready in `progress`. What is
 * worked out here is the number of logged days among the last 28 and the change in weight.
 */
import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { trimesterTitles } from 'domain/pregnancyCare';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { Legend } from '@/core/widgets/Legend';
import type { PregnancyProgress } from '@/cycle/rules/gestation';
import { countDays, type Entries, lastDays } from '../figures/days';
import { toTenth } from '../figures/metrics';
import { HeroHead } from '../kit/HeroHead';
import { HeroStats } from '../kit/HeroStats';
import { ReportHero } from '../kit/ReportHero';
import { trimesterColors } from './trimesterColors';
import { WeekArc } from './WeekArc';

type Props = {
  entries: Entries;
  today: DateKey;
  progress: PregnancyProgress;
  weights: (number | null)[];
};

export function PregnancyHero({ entries, today, progress, weights }: Props) {
  const { colors } = useTheme();
  // The arc follows the window's width, less four times `spacing.xl`, and stops growing at 300.
  // The card's own padding takes two of those four.
  const { width } = useWindowDimensions();
  const { week, extra, due, left, trimester } = progress;
  // `countsAsLogged` is a `const` further down, which works because this body runs only after the
  // whole module has loaded.
  const logged = countDays(entries, lastDays(today, 28), countsAsLogged);
  const items = trimesterColors(colors).map((color, index) => ({
    label: trimesterTitles[index] ?? '',
    color,
  }));
  // With `left` at 0 or below, the pill drops the days and keeps only the word for estimated. The
  // arc is one image to a screen reader, and its label names the extra days only when there are
  // some.
  return (
    <ReportHero>
      <HeroHead eyebrow="بارداری تو" pill={left > 0 ? `تخمینی · ${left} روز مانده` : 'تخمینی'} />
      <View
        accessible
        role="img"
        aria-label={`هفتهٔ ${week}${extra > 0 ? ` و ${extra} روز` : ''}، ${trimesterTitles[trimester]}`}
        style={styles.arc}
      >
        <WeekArc progress={progress} size={Math.min(width - spacing.xl * 4, 300)} />
      </View>
      <Legend ink={colors.reportHero.muted} items={items} />
      <HeroStats
        items={[
          {
            label: 'زایمان احتمالی',
            value: formatDateKey(due),
            detail: `${formatDateKey(due, 'yyyy')}، تخمینی`,
          },
          { label: 'ثبت در 28 روز', value: `${logged} روز`, detail: 'از 28' },
          { label: 'تغییر وزن', ...weightChange(weights) },
        ]}
      />
    </ReportHero>
  );
}

/** Water, temperature and notes alone say little about how she is. */
const countsAsLogged = (entry: DailyEntry | undefined) =>
  entry !== undefined &&
  (entry.symptoms.length > 0 ||
    entry.medications.length > 0 ||
    entry.checkIn !== undefined ||
    entry.weightKg !== undefined);

/**
 * Keeps each weight together with its week, which a plain filter would lose. From `[null, 61,
 * null, 63.5]` come the weeks 1 and 3, and the result is +2.5 since week 1.
 */
function weightChange(weights: (number | null)[]) {
  const known = weights.flatMap((weight, week) => (weight === null ? [] : { week, weight }));
  const [first] = known;
  const last = known.at(-1);
  // A single weight would be both first and last and read as a change of 0, so two are required.
  if (!first || !last || known.length < 2) return { value: '-', detail: 'دو ثبت وزن لازم است' };
  // The sign is chosen after `toTenth`, from the number that is shown. A loss brings its own
  // minus, and 0 gets no sign.
  const change = toTenth(last.weight - first.weight);
  // The marks keep the sign before the number inside right-to-left text.
  const value = `\u2066${change > 0 ? '+' : ''}${change}\u2069`;
  return { value, detail: `کیلوگرم از هفتهٔ ${first.week}` };
}

const styles = StyleSheet.create({ arc: { alignItems: 'center' } });
