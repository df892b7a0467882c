/*
 * Lays out one Jalali month in seven columns and reports a pressed day by its key. Each day is
 * first turned into a key, and the selection, today and the bounds are all decided by comparing
 * keys; DayCell receives the results and draws them. Nothing is remembered here: the month, the
 * selection and the bounds come from the parent, and today comes from useToday.
 */
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import {
  daysOfJalaliMonth,
  formatJalali,
  isoDateLocal,
  persianWeekdays,
  weekdayColumn,
} from 'domain/jalali';
import type { RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { useToday } from '@/core/useToday';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';

/**
 * Below this window height a cell is at least 54 high instead of 80, so a month of six rows can
 * shrink from 480 to 324.
 */
const SMALL_PHONE = 800;

type Props = {
  /** Any moment of the month to show. */
  month: Date;
  selected: DateKey | undefined;
  minDate?: DateKey;
  maxDate: DateKey;
  /** Lies on the selected day or, before there is one, on today. */
  mark: RefObject<View | null>;
  onSelect: (day: DateKey) => void;
};

/** One month, Saturday at the right; days outside the bounds are out of reach. */
export function JalaliMonth({ month, selected, minDate, maxDate, mark, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  const days = daysOfJalaliMonth(month);
  // The first day decides the empty space before it: column 3 makes a spacer of about 42.9%, which
  // leaves room for four days in the first row.
  const [first = month] = days;
  const today = useToday();
  return (
    <View>
      <View aria-hidden style={styles.weekdays}>
        {persianWeekdays.map((letter) => (
          <AppText key={letter} style={styles.weekday}>
            {letter}
          </AppText>
        ))}
      </View>
      <View style={styles.grid}>
        <View style={{ width: `${(weekdayColumn(first) * 100) / 7}%` }} />
        {days.map((day) => {
          // Keys such as 2026-03-20 put the year first and have a fixed length, so comparing them
          // as text compares the days. Both bounds can still be picked, as only keys strictly
          // outside them are disabled.
          const key = isoDateLocal(day);
          // With 2026-03-20 selected, the 19th and the 21st are beside it, also when one of them
          // is on show in another month than the selected day.
          const isBeside = selected === addDateDays(key, -1) || selected === addDateDays(key, 1);
          return (
            <DayCell
              key={key}
              day={day}
              today={key === today}
              picked={key === selected}
              mark={key === (selected ?? today) ? mark : undefined}
              beside={isBeside}
              disabled={key > maxDate || (minDate !== undefined && key < minDate)}
              onPress={() => onSelect(key)}
            />
          );
        })}
      </View>
    </View>
  );
}

type CellProps = {
  day: Date;
  today: boolean;
  picked: boolean;
  /** Next to the picked day. */
  beside: boolean;
  /**
   * Takes away the rings of today and of a neighbour, but a picked day keeps its check even when
   * it is out of bounds.
   */
  disabled: boolean;
  /**
   * At most one cell gets the ref. When the month has neither the selected day nor, without one,
   * today, the ref stays empty and StepScroll goes by the field alone.
   */
  mark: RefObject<View | null> | undefined;
  onPress: () => void;
};

/**
 * The state shows in the spoken label, the number and the mark below it. Today beside the picked
 * day gets the plain ring instead of the dotted one but keeps its word above; the check comes last
 * in the styles, so it overrides a ring.
 */
function DayCell({ day, today, picked, beside, disabled, mark, onPress }: CellProps) {
  const { home } = useTheme().colors;
  // Follows the window, so turning the device can switch the height of the cells.
  const { height } = useWindowDimensions();
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      role="button"
      label={`${today ? 'امروز، ' : ''}${formatJalali(day)}${picked ? '، انتخاب شده' : ''}`}
      chosen={picked}
      disabled={disabled}
      onPress={onPress}
      style={[styles.cell, height < SMALL_PHONE && styles.low]}
      offStyle={styles.disabled}
    >
      {today && (
        <AppText weight="bold" numberOfLines={1} maxFontSizeMultiplier={1.5} style={styles.today}>
          امروز
        </AppText>
      )}
      <AppText
        weight={picked ? 'bold' : 'regular'}
        style={[styles.number, picked && styles.picked]}
      >
        {toUiDigits(formatJalali(day, 'd'))}
      </AppText>
      <View
        ref={mark}
        collapsable={false}
        style={[
          styles.mark,
          !disabled && beside && styles.ring,
          !disabled && !beside && today && styles.todayRing,
          picked && styles.check,
        ]}
      >
        {picked && <Icon name="check" variant="filled" size={19} color={home.accentInk} />}
      </View>
    </Choice>
  );
}

/**
 * Cells align to their lower end, which keeps numbers and marks of a week in line although only
 * today has a word on top. The mark keeps its 26 by 26 with a transparent border, so picking a day
 * moves nothing.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    weekdays: {
      flexDirection: 'row-reverse',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    weekday: {
      ...readingTypography.caption,
      flex: 1,
      textAlign: 'center',
      color: colors.home.muted,
    },
    grid: { flexDirection: 'row-reverse', flexWrap: 'wrap', marginTop: spacing.xl },
    cell: {
      width: `${100 / 7}%`,
      minHeight: 80,
      alignItems: 'center',
      justifyContent: 'flex-end',
    },
    /** As low as a day and its mark: the question above shall stay in sight. */
    low: { minHeight: 54 },
    disabled: { opacity: 0.35 },
    today: {
      ...readingTypography.caption,
      lineHeight: 16,
      textAlign: 'center',
      color: colors.home.ink,
    },
    number: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
    picked: { color: colors.home.accent },
    mark: {
      width: 26,
      height: 26,
      borderWidth: 1.5,
      borderColor: 'transparent',
      borderRadius: radius.sm,
    },
    ring: { borderColor: colors.home.line },
    todayRing: { borderStyle: 'dotted', borderColor: colors.home.muted },
    check: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 0,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
  });
