/*
 * Draws one full-size month: a title, then a row for each week with a DayCell for each day.
 * weeksOf turns the cells of the month into weeks of keys and numbers, and dayLook works out how a
 * day looks from the marks that are passed down through the rows.
 */
import { type DateKey, parseISODate } from 'domain/dateKeys';
import { formatJalali, isoDateLocal } from 'domain/jalali';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarLayout, calendarTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { calendarCells } from './calendarPages';
import { DayCell } from './DayCell';
import { dayLook } from './dayLook';
import type { MonthMarks } from './monthMarks';

type Props = MonthMarks & {
  /** Any of its days, as a key: a new date object would have every month drawn again. */
  month: DateKey;
  today: DateKey;
  /** Those outside are left out for now. */
  firstWeek: number;
  /**
   * Counted from 0 and included: with 1 and 3, the rows 1, 2 and 3 get their days, while the
   * others stay empty at full height.
   */
  lastWeek: number;
  scale: number;
};

type Week = { key: DateKey; number: string }[];

/**
 * The numbers come from a cell's place, not from its date: with 3 blanks in front, the cell at
 * place 3 becomes day 1 and the one at place 10 becomes day 8.
 */
function weeksOf(month: Date): Week[] {
  const cells = calendarCells(month);
  const blanks = cells.findIndex(Boolean);
  // Each cell becomes a list of one day or of none, so that blanks still count as places until
  // `flat` drops them.
  const days = cells.map((date, place) =>
    date ? [{ key: isoDateLocal(date), number: String(place - blanks + 1) }] : [],
  );
  // Slicing has to come before `flat`: if the blanks were gone already, the first week would fill
  // up with days of the second.
  return Array.from({ length: days.length / 7 }, (_, week) =>
    days.slice(week * 7, week * 7 + 7).flat(),
  );
}

/**
 * One Jalali month, Saturday at the right. A list of months draws one more while she scrolls:
 * those that are there already must not be drawn again.
 */
export const CalendarMonthGrid = memo(function CalendarMonthGrid(props: Props) {
  const { month: monthKey, today, firstWeek, lastWeek, scale, ...marks } = props;
  // A key that yields no date falls back to the current month.
  const month = parseISODate(monthKey) ?? new Date();
  const name = formatJalali(month, 'MMMM yyyy');
  const weeks = weeksOf(month);
  const styles = useThemedStyles(sheet);
  // pageHeight in CalendarTimeline reckons with the same figures, and pages are placed by its
  // result. A change to one has to be made in the other, or months overlap or drift apart.
  const height = (marks.edit ? calendarLayout.editDay : calendarLayout.day) * scale;
  return (
    <View style={styles.month}>
      <View style={[styles.title, { height: calendarLayout.header * scale }]}>
        <AppText
          weight="bold"
          role="heading"
          maxFontSizeMultiplier={calendarLayout.largestScale}
          style={styles.titleText}
        >
          {name}
        </AppText>
      </View>
      {weeks.map((week, row) => (
        <WeekRow
          key={week[0]?.key}
          days={firstWeek <= row && row <= lastWeek ? week : undefined}
          isFirst={row === 0}
          month={name}
          today={today}
          height={height}
          {...marks}
        />
      ))}
    </View>
  );
});

type WeekProps = MonthMarks & {
  /**
   * Undefined for a week that is left out for now: its row keeps the height and draws no cells.
   */
  days: Week | undefined;
  isFirst: boolean;
  month: string;
  today: DateKey;
  height: number;
};

const WeekRow = memo(function WeekRow({
  days,
  isFirst,
  month,
  today,
  height,
  ...marks
}: WeekProps) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={[styles.week, isFirst && styles.firstWeek, { height }]}>
      {days?.map(({ key, number }) => (
        <DayCell
          key={key}
          day={key}
          number={number}
          month={month}
          look={dayLook(key, today, marks)}
          edit={marks.edit ?? false}
          onSelect={marks.onSelect}
        />
      ))}
    </View>
  );
});

const sheet = (colors: Palette) =>
  StyleSheet.create({
    month: {
      flex: 1,
      paddingHorizontal: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.line,
    },
    title: { justifyContent: 'center' },
    titleText: { ...calendarTypography.heading, textAlign: 'center', color: colors.ink },
    week: { flexDirection: 'row-reverse' },
    // Its days are the last ones.
    firstWeek: { justifyContent: 'flex-end' },
  });
