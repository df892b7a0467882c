/*
 * Lays out a year as a heading and a grid of buttons, one for each month. The buttons have their
 * full height from the start, while a SmallMonth is drawn inside only if its index lies within the
 * given range, so nothing moves as the months fill in. A press hands the month's date to
 * `onMonthPress`.
 */
import { type DateKey, parseISODate } from 'domain/dateKeys';
import { formatJalali } from 'domain/jalali';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarLayout, calendarTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { calendarYearMonths } from './calendarPages';
import type { MonthMarks } from './monthMarks';
import { SmallMonth } from './SmallMonth';

/**
 * Leaves room for six weeks even if a month has fewer, so that the rows of months line up. It is
 * not scaled yet: YearPage and pageHeight in CalendarTimeline each multiply it by `scale`.
 */
export const SMALL_MONTH_HEIGHT =
  calendarLayout.miniTitle + 6 * calendarLayout.miniDay + calendarLayout.miniGap;

type Props = Pick<MonthMarks, 'kindFor' | 'predictedStarts' | 'symptomsFor'> & {
  /** Its first day. */
  year: DateKey;
  today: DateKey;
  /** Those outside are left out for now. */
  firstMonth: number;
  /**
   * Counted from 0 and included: 0 and 2 draw the first row of three.
   */
  lastMonth: number;
  scale: number;
  onMonthPress?: (month: Date) => void;
};

/** A Jalali year as twelve small months, each of which opens. */
export const YearPage = memo(function YearPage(props: Props) {
  const { year: yearKey, today, firstMonth, lastMonth, scale, onMonthPress, ...marks } = props;
  const year = parseISODate(yearKey) ?? new Date();
  const styles = useThemedStyles(sheet);
  return (
    <View>
      <View style={[styles.header, { height: calendarLayout.yearHeader * scale }]}>
        <AppText weight="medium" role="heading" style={styles.year}>
          {formatJalali(year, 'yyyy')}
        </AppText>
      </View>
      <View style={styles.months}>
        {calendarYearMonths(year).map((month, index) => (
          <Pressable
            key={month.getTime()}
            role="button"
            aria-label={`باز کردن ${formatJalali(month, 'MMMM yyyy')}`}
            onPress={() => onMonthPress?.(month)}
            style={[styles.month, { height: SMALL_MONTH_HEIGHT * scale }]}
          >
            {firstMonth <= index && index <= lastMonth && (
              <SmallMonth month={month} today={today} scale={scale} {...marks} />
            )}
          </Pressable>
        ))}
      </View>
    </View>
  );
});

/**
 * A third of the width puts three months in a row, hence the four rows that pageHeight counts for
 * a year.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    header: { justifyContent: 'center' },
    year: { ...calendarTypography.heading, textAlign: 'center', color: colors.ink },
    months: { flexDirection: 'row-reverse', flexWrap: 'wrap' },
    month: { width: `${100 / 3}%`, paddingHorizontal: 4 },
  });
