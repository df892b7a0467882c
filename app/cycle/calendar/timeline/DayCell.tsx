/*
 * Draws one day of a month as a cell to press, from a `look` that was worked out beforehand.
 * Outside edit mode the number stands on the circle of its kind, if that has one, and a cloud
 * tells of PMS. In edit mode both give way to a ring, or to a filled icon once the day is chosen.
 * The word for today, the cycle day and the symptom dots are shown in either mode, and a press
 * hands the day's key to `onSelect`.
 */
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { calendarLayout, calendarTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { chosenState } from '@/platform/chosenState';
import { type DayLook, spokenDay } from './dayLook';
import { dayMarks } from './dayMarks';
import { SymptomDots } from './SymptomDots';

type Props = {
  day: DateKey;
  number: string;
  /** The month's name and year. */
  month: string;
  look: DayLook;
  edit: boolean;
  /**
   * Without it the cell takes no presses, yet it is not dimmed: the opacity follows
   * `look.disabled` alone.
   */
  onSelect?: (day: DateKey) => void;
};

/** One day of a full-size month. */
export function DayCell({ day, number, month, look, edit, onSelect }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { kind, estimatedStart, chosen, disabled, today, pms, symptoms, cycleDay } = look;
  // An estimated start is drawn as an estimated period, whatever its kind says.
  const mark = useThemedStyles(dayMarks)[estimatedStart ? 'estimatedPeriod' : kind];
  // On these three kinds the cycle day gets a filled background; elsewhere it is plain muted text.
  const bleeding = kind === 'period' || kind === 'periodGap' || kind === 'estimatedPeriod';
  // Placed below either in a circle or bare. The chosen colour stands last in the list, so that it
  // wins over the number colour of the mark.
  const written = (
    <AppText
      weight={today ? 'bold' : 'regular'}
      maxFontSizeMultiplier={calendarLayout.largestScale}
      style={[styles.number, mark.number, edit && chosen && styles.chosenNumber]}
    >
      {number}
    </AppText>
  );
  // The whole cell has one spoken label, made of the number, the month and the look: for today it
  // reads like «امروز، 7 تیر 1405».
  return (
    <Pressable
      role="button"
      aria-label={spokenDay(`${number} ${month}`, look)}
      aria-disabled={disabled}
      {...(edit && chosenState(chosen))}
      disabled={disabled || !onSelect}
      onPress={() => onSelect?.(day)}
      style={[styles.cell, disabled && styles.disabled]}
    >
      {today && (
        <AppText
          weight="bold"
          allowFontScaling={false}
          style={[styles.today, cycleDay !== undefined && styles.todayAside]}
        >
          امروز
        </AppText>
      )}
      {cycleDay && (
        <AppText
          allowFontScaling={false}
          style={[styles.cycleDay, bleeding && styles.cycleDayFilled]}
        >
          {toUiDigits(cycleDay)}
        </AppText>
      )}
      {mark.circle || edit ? (
        // Where she chooses, the ring below is the only one.
        <View style={[styles.circle, !edit && mark.circle]}>{written}</View>
      ) : (
        written
      )}
      {edit &&
        (chosen ? (
          <Icon name="chosen" variant="filled" size={26} color={colors.brand} />
        ) : (
          <View style={[styles.ring, disabled && styles.dotted]} />
        ))}
      {!edit && pms && (
        <View style={[styles.pms, symptoms.length > 0 && styles.pmsAside]}>
          <Icon
            name="pms"
            variant={pms === 'recorded' ? 'filled' : 'outline'}
            size={12}
            color={colors.purple}
          />
        </View>
      )}
      {symptoms.length > 0 && <SymptomDots symptoms={symptoms} />}
    </Pressable>
  );
}

/** How far the small marks stand from the cell's edges. */
const edge = spacing.xs;

/**
 * The number and the ring share the centre of the cell, while the small marks are placed
 * absolutely and so never push them aside. The ring measures 26 points like the icon that replaces
 * it, so choosing a day moves nothing. The cloud and the symptom dots both sit at the bottom,
 * which is why the cloud goes to the left edge when there are dots.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    cell: { width: `${100 / 7}%`, alignItems: 'center', justifyContent: 'center' },
    disabled: { opacity: 0.4 },
    today: {
      ...calendarTypography.marker,
      position: 'absolute',
      top: -1,
      textAlign: 'center',
      color: colors.ink,
    },
    // On one line with its cycle day, and nearer to it than to the next cell's.
    todayAside: {
      top: edge,
      left: edge + calendarLayout.marker + 2,
      lineHeight: calendarLayout.marker,
    },
    cycleDay: {
      ...calendarTypography.marker,
      position: 'absolute',
      top: edge,
      left: edge,
      minWidth: calendarLayout.marker,
      height: calendarLayout.marker,
      lineHeight: calendarLayout.marker,
      paddingHorizontal: 2,
      textAlign: 'center',
      borderRadius: radius.pill,
      color: colors.muted,
    },
    cycleDayFilled: { color: colors.onBrand, backgroundColor: colors.brand },
    circle: {
      width: calendarLayout.circle,
      height: calendarLayout.circle,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    // A browser keeps a layer for whatever is placed otherwise.
    number: { ...calendarTypography.day, position: 'static', textAlign: 'center' },
    chosenNumber: { color: colors.brandDark },
    ring: {
      width: 26,
      height: 26,
      borderWidth: 1.5,
      borderColor: colors.muted,
      borderRadius: radius.pill,
    },
    dotted: { borderStyle: 'dotted' },
    pms: { position: 'absolute', bottom: 2 },
    pmsAside: { left: edge },
  });
