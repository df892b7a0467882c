/*
 * Draws a month in miniature for the year view: its name, then a wrapping grid of days. For each
 * date SmallMonth makes the key and has dayLook work out the look, which SmallDay turns into
 * styles from the same dayMarks as the full-size days. Touches pass through and screen readers
 * skip it all, because YearPage puts each month in a button with a label of its own.
 */
import type { DateKey } from 'domain/dateKeys';
import { formatJalali, isoDateLocal } from 'domain/jalali';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarLayout, calendarTypography, radius } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { calendarCells } from './calendarPages';
import { type DayLook, dayLook } from './dayLook';
import { dayMarks } from './dayMarks';
import type { MonthMarks } from './monthMarks';
import { SymptomDots } from './SymptomDots';

type Props = Pick<MonthMarks, 'kindFor' | 'predictedStarts' | 'symptomsFor'> & {
  month: Date;
  today: DateKey;
  scale: number;
};

/** A month of the year view: its days and their marks, nothing to press. */
export const SmallMonth = memo(function SmallMonth({ month, today, scale, ...marks }: Props) {
  const styles = useThemedStyles(sheet);
  // Only the title and the rows grow with `scale`. The circle keeps its size and its number
  // ignores the font setting, so larger text gives the days more room, not larger figures.
  const side = calendarLayout.miniDay * scale;
  return (
    <View aria-hidden pointerEvents="none">
      <View style={[styles.title, { height: calendarLayout.miniTitle * scale }]}>
        <AppText style={styles.titleText}>{formatJalali(month, 'MMMM')}</AppText>
      </View>
      <View style={styles.days}>
        {calendarCells(month, true).map((date, place) => {
          // A blank cell has no date and so no key, but its empty View must stay: the grid wraps
          // by counting cells, and without it the days would slip into other columns.
          const key = date && isoDateLocal(date);
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place in the month
              key={place}
              style={[styles.cell, { height: side }]}
            >
              {date && key && (
                <SmallDay number={formatJalali(date, 'd')} look={dayLook(key, today, marks)} />
              )}
            </View>
          );
        })}
      </View>
    </View>
  );
});

function SmallDay({ number, look }: { number: string; look: DayLook }) {
  const styles = useThemedStyles(sheet);
  // As in DayCell, an estimated start overrides the kind.
  const mark = useThemedStyles(dayMarks)[look.estimatedStart ? 'estimatedPeriod' : look.kind];
  return (
    <View style={[styles.circle, mark.circle]}>
      <AppText
        weight={look.today ? 'bold' : 'regular'}
        allowFontScaling={false}
        style={[styles.number, mark.number]}
      >
        {number}
      </AppText>
      {look.symptoms.length > 0 && <SymptomDots small symptoms={look.symptoms} />}
    </View>
  );
}

/**
 * A cell takes a seventh of the width, so a row breaks after seven, and the reversed direction
 * starts it at the right.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { justifyContent: 'center' },
    titleText: { ...calendarTypography.caption, textAlign: 'center', color: colors.ink },
    days: { flexDirection: 'row-reverse', flexWrap: 'wrap' },
    cell: { width: `${100 / 7}%`, alignItems: 'center', justifyContent: 'center' },
    circle: {
      width: calendarLayout.miniDay,
      height: calendarLayout.miniDay,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    number: { ...calendarTypography.mini, textAlign: 'center' },
  });
