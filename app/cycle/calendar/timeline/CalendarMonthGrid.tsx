import { type DateKey, parseISODate, tehranDateKey } from 'domain/dateKeys';
import { formatJalali, isoDateLocal } from 'domain/jalali';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarLayout, calendarTypography, spacing } from '@/core/tokens';
import { calendarCells } from './calendarPages';
import { DayCell } from './DayCell';
import { dayLook } from './dayLook';
import type { MonthMarks } from './monthMarks';

type Props = MonthMarks & {
  /** Any of its days, as a key: a new date object would have every month drawn again. */
  month: DateKey;
  scale?: number;
};

/** A month's cells as week rows, each with its date key. */
function weeksOf(month: Date) {
  const cells = calendarCells(month).map((date) =>
    date ? { key: isoDateLocal(date), number: formatJalali(date, 'd') } : null,
  );
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(week * 7, week * 7 + 7));
}

/**
 * One Jalali month, Saturday at the right. A list of months draws one more while she scrolls:
 * those that are there already must not be drawn again.
 */
export const CalendarMonthGrid = memo(function CalendarMonthGrid(props: Props) {
  const { month: monthKey, scale = 1, ...marks } = props;
  const month = parseISODate(monthKey) ?? new Date();
  const styles = useThemedStyles(sheet);
  const [today] = useState(tehranDateKey);
  const edit = marks.edit ?? false;
  const height = (edit ? calendarLayout.editDay : calendarLayout.day) * scale;
  return (
    <View style={styles.month}>
      <View style={[styles.title, { height: calendarLayout.header * scale }]}>
        <AppText weight="bold" role="heading" style={styles.titleText}>
          {formatJalali(month, 'MMMM yyyy')}
        </AppText>
      </View>
      {weeksOf(month).map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a week is its row
        <View key={row} style={styles.week}>
          {week.map((cell, column) =>
            cell ? (
              <DayCell
                key={cell.key}
                day={cell.key}
                number={cell.number}
                look={dayLook(cell.key, today, marks)}
                height={height}
                edit={edit}
                onSelect={marks.onSelect}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: a blank is its place in the week
              <View key={column} style={[styles.blank, { height }]} />
            ),
          )}
        </View>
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
    blank: { flex: 1 },
  });
