/*
 * Lays out a week of signals as a grid: one column per day, and rows for the date, the fertile
 * band, the LH test, discharge and sex. The card first merges the diary entries and the cycle into
 * one list of days, then hands that same list to every row. A row takes care of label and columns
 * and calls back for the content of each cell, so a new signal needs little more than another row.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { lhNegative, lhPositive } from 'domain/labels';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon, type IconName } from '@/core/widgets/icons';
import type { DailyEntries } from '@/diary/useDailyEntries';
import { useFertilityInk } from './useFertilityInk';
import { type SignalDay, weekSignals } from './weekSignals';

/**
 * cycle may be undefined, and the card is drawn all the same; weekSignals has to cope with that.
 */
type Props = {
  log: DailyEntries;
  cycle: CycleSnapshot | undefined;
  today: DateKey;
};

/** The last seven days side by side, whatever day she is looking at. */
export function SignalsCard({ log, cycle, today }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const ink = useFertilityInk();
  // The window hangs on today and not on the selected day, so browsing the diary leaves it
  // unchanged.
  const days = weekSignals(log.entries, cycle, today);
  return (
    <Card style={styles.card}>
      <SignalRow days={days}>
        {({ day }) => (
          <AppText
            weight={day === today ? 'bold' : 'regular'}
            style={[styles.day, day === today && styles.today]}
          >
            {formatDateKey(day, 'd')}
          </AppText>
        )}
      </SignalRow>
      <SignalRow label="باروری" labelColor={ink} days={days}>
        {({ fertile }) => <View style={[styles.band, fertile && styles.fertile]} />}
      </SignalRow>
      <SignalRow label="تست LH" icon="test" days={days}>
        {({ test, day }) =>
          test && (
            <Mark
              label={test === 'positive' ? lhPositive : lhNegative}
              day={day}
              style={test === 'positive' ? styles.fertile : styles.negative}
            >
              <AppText
                weight="bold"
                style={[styles.sign, { color: test === 'positive' ? colors.onBrand : ink }]}
              >
                {test === 'positive' ? '+' : '\u2212'}
              </AppText>
            </Mark>
          )
        }
      </SignalRow>
      <SignalRow label="ترشحات" icon="period" days={days}>
        {({ discharge, day }) =>
          discharge && (
            <Mark label="ترشحات" day={day} style={styles.discharge}>
              <Icon name="period" size={13} />
            </Mark>
          )
        }
      </SignalRow>
      <SignalRow label="رابطه" icon="relationship" days={days}>
        {({ sex, day }) =>
          sex && (
            <Mark label="رابطه" day={day} style={styles.sex}>
              <Icon name="relationship" size={13} color={colors.home.accent} />
            </Mark>
          )
        }
      </SignalRow>
      <AppText style={styles.note}>
        {log.error ? 'دریافت ثبت‌ها انجام نشد.' : 'هفت روز اخیر، از ثبت‌های خودت.'}
      </AppText>
    </Card>
  );
}

/**
 * children is a function, called once per day. It may return something empty, such as an undefined
 * test, and the cell then stays blank but keeps its place.
 */
type RowProps = {
  label?: string;
  labelColor?: string;
  icon?: IconName;
  days: SignalDay[];
  children: (day: SignalDay) => ReactNode;
};

/**
 * Columns line up between rows because the label has a fixed width and the cells share the rest
 * equally: in a row 342 wide, seven days get (342 - 62) / 7 = 40 each, enough for a mark of 28.
 * The label's box is therefore drawn even in the date row, which has no text for it. Font scaling
 * of the label is capped for the same reason, as its box cannot grow.
 */
function SignalRow({ label, labelColor, icon, days, children }: RowProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // An icon also marks a row as one that holds marks, and raises its minimum height from 22 to 38.
  return (
    <View style={[styles.row, icon && styles.marks]}>
      <View style={styles.label}>
        {icon && <Icon name={icon} size={14} color={colors.home.muted} />}
        <AppText
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          style={[styles.labelText, labelColor && { color: labelColor }]}
        >
          {label}
        </AppText>
      </View>
      {days.map((day) => (
        <View key={day.day} style={styles.cell}>
          {children(day)}
        </View>
      ))}
    </View>
  );
}

/**
 * style brings the background colour and is applied after the round shape, so it could override
 * that too.
 */
type MarkProps = {
  label: string;
  day: DateKey;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The date is part of the spoken label, since a mark heard alone would not tell which column it
 * stands in. An empty cell has no mark and so announces nothing.
 */
function Mark({ label, day, style, children }: MarkProps) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="img" aria-label={`${label}، ${formatDateKey(day)}`} style={[styles.dot, style]}>
      {children}
    </View>
  );
}

/**
 * The cells centre their content, which would shrink the empty band to no width at all; alignSelf
 * 'stretch' makes it fill its column, so the bands of neighbouring fertile days meet. The fertile
 * colour serves both that band and a positive test, so changing it alters the two together. The
 * card's own gap is set to 0, leaving the distance between rows to their minimum heights.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { gap: 0 },
    row: { minHeight: 22, flexDirection: 'row-reverse', alignItems: 'center' },
    marks: { minHeight: 38 },
    label: { width: 62, flexDirection: 'row-reverse', alignItems: 'center', gap: 4 },
    labelText: { ...homeTypography.tiny, flexShrink: 1, color: colors.home.muted },
    cell: { flex: 1, alignItems: 'center' },
    day: { ...homeTypography.tiny, textAlign: 'center', color: colors.home.muted },
    today: { color: colors.home.ink },
    band: { alignSelf: 'stretch', height: 4, borderRadius: 2 },
    fertile: { backgroundColor: colors.cycleWheel.fertile },
    negative: { backgroundColor: colors.tealSoft },
    discharge: { backgroundColor: colors.home.lilacSoft },
    sex: { backgroundColor: colors.home.accentSoft },
    dot: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    sign: { fontSize: 15, lineHeight: 20, textAlign: 'center' },
    note: {
      ...homeTypography.tiny,
      marginTop: spacing.sm,
      paddingTop: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
      color: colors.home.muted,
    },
  });
