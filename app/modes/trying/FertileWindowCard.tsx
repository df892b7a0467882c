/*
 * Shows the estimated fertile window of a cycle as a date range, a countdown to ovulation and a
 * row of day bars. The card derives all of it from the prediction and today's date and keeps no
 * state. Where no range can be shown, a text drawn from the prediction's reason codes takes the
 * place of the bars. A closing note says what the estimate rests on.
 */
import type { CyclePrediction } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';
import { phaseLimitation } from '@/cycle/rules/predictionTexts';
import { ovulationCountdown, type WindowBar, windowBars } from './fertileWindow';
import { useFertilityInk } from './useFertilityInk';

/**
 * today is passed in, so the countdown and the marked bar agree on the same day.
 */
type Props = { prediction: CyclePrediction; today: DateKey };

/** When this cycle is fertile, as far as the calendar can tell. */
export function FertileWindowCard({ prediction, today }: Props) {
  const styles = useThemedStyles(sheet);
  const ink = useFertilityInk();
  const { fertileWindow, ovulationDate } = prediction;
  // Can be empty even when the prediction has a window, which is why the range below checks both.
  const bars = windowBars(prediction);
  // Either a formatted text or something falsy. The heading and the choice between bars and
  // explanation both hang on it, so the card never names a range without drawing its bars.
  const range = fertileWindow && bars.length > 0 && formatDateRange(fertileWindow);
  // Independent of the range: the countdown line appears whenever it has a text, even if the bars
  // are missing.
  const countdown = ovulationCountdown(ovulationDate, today);
  return (
    <Card>
      <View>
        <AppText weight="bold" role="heading" style={styles.title}>
          پنجره باروری این چرخه
        </AppText>
        <AppText weight="semibold" style={[styles.body, { color: ink }]}>
          {range ? `${range} · تخمینی` : 'تخمین در دسترس نیست'}
        </AppText>
        {countdown && <AppText style={styles.caption}>{countdown}</AppText>}
      </View>
      {range ? (
        <View role="img" aria-label={`پنجره باروری تخمینی از ${range}`} style={styles.bars}>
          {bars.map((bar) => (
            <DayBar key={bar.day} {...bar} isToday={bar.day === today} />
          ))}
        </View>
      ) : (
        <AppText style={styles.caption}>{phaseLimitation(prediction.phaseReasonCodes)}</AppText>
      )}
      {fertileWindow && <WindowNote initial={prediction.source === 'initial'} />}
    </Card>
  );
}

/**
 * The kind of a day doubles as the name of its style, so a new kind in WindowBar needs an entry of
 * that name in the sheet below. Today's border comes after it in the list and is added to the
 * colour and height of the kind.
 */
function DayBar({ day, kind, isToday }: WindowBar & { isToday: boolean }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.column}>
      <View style={[styles.bar, styles[kind], isToday && styles.today]} />
      <AppText
        weight={isToday ? 'bold' : 'regular'}
        style={[styles.day, isToday && styles.todayLabel]}
      >
        {formatDateKey(day, 'd')}
      </AppText>
    </View>
  );
}

/**
 * Appears with any fertile window, even one without bars. It keeps the estimate apart from a
 * confirmed ovulation.
 */
function WindowNote({ initial }: { initial: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // An 'initial' prediction rests on an assumed cycle of 28 days, any other on the estimated cycle
  // length, and the reader is told which.
  const basis = initial
    ? 'این بازه بر فرض اولیهٔ چرخهٔ 28 روزه است.'
    : 'این بازه از طول تخمینی چرخه محاسبه می‌شود.';
  return (
    <View style={styles.note}>
      <Icon name="info" size={18} color={colors.home.muted} />
      <AppText style={[styles.caption, styles.noteText]}>
        {`${basis} تخمک‌گذاری را تأیید نمی‌کند. نتیجهٔ تست را می‌توانی برای مرور خودت ثبت کنی.`}
      </AppText>
    </View>
  );
}

/**
 * Height tells the kinds apart as well as colour: 44 for ovulation, 32 for fertile, 12 for
 * outside. The columns are aligned at their lower end, so the bars rise from a common line above
 * the day numbers. Today's border lies inside the bar's height and does not make it taller.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...homeTypography.heading, color: colors.home.ink },
    body: homeTypography.body,
    caption: { ...homeTypography.caption, color: colors.home.muted },
    bars: { height: 72, flexDirection: 'row-reverse', alignItems: 'flex-end', gap: 6 },
    column: { flex: 1, alignItems: 'center', gap: spacing.xs },
    bar: { width: '100%', maxWidth: 30, borderRadius: 8 },
    ovulation: { height: 44, backgroundColor: colors.cycleWheel.ovulation },
    fertile: { height: 32, backgroundColor: colors.cycleWheel.fertile },
    outside: { height: 12, backgroundColor: colors.cycleWheel.track },
    today: { borderWidth: 2, borderColor: colors.home.ink },
    day: { ...homeTypography.tiny, textAlign: 'center', color: colors.home.muted },
    todayLabel: { color: colors.home.ink },
    note: {
      flexDirection: 'row-reverse',
      gap: spacing.sm,
      paddingTop: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
    },
    noteText: { flex: 1 },
  });
