import type { DateKey } from 'domain/dateKeys';
import { isoDateLocal } from 'domain/jalali';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { calendarLayout, spacing } from '@/core/design/tokens';
import { useToday } from '@/core/useToday';
import { CalendarMonthGrid } from './CalendarMonthGrid';
import { type CalendarMode, calendarCells, calendarPages } from './calendarPages';
import type { MonthMarks } from './monthMarks';
import { PageList } from './PageList';
import { SMALL_MONTH_HEIGHT, YearPage } from './YearPage';

/** Pages at each side of the opening one, and as many more whenever she comes near an end. */
const STEP = { month: 12, year: 2 };
/** A month is drawn week by week, a year month by month. */
const PARTS = { month: 6, year: 12 };

type Props = MonthMarks & {
  initialMonth: Date;
  mode?: CalendarMode;
  onVisibleMonth?: (date: Date) => void;
  onMonthPress?: (month: Date) => void;
};

/** What the pages are drawn in: these figures and the drawn sizes must agree to the point. */
function pageHeight(mode: CalendarMode, edit: boolean, scale: number) {
  if (mode === 'year') return () => (calendarLayout.yearHeader + 4 * SMALL_MONTH_HEIGHT) * scale;
  const day = edit ? calendarLayout.editDay : calendarLayout.day;
  return (month: Date) =>
    (calendarLayout.header + (calendarCells(month).length / 7) * day) * scale + spacing.lg;
}

/** Where today's week ends on the page of its month. */
function todayEnd(month: Date, today: DateKey, scale: number) {
  const place = calendarCells(month).findIndex((date) => date && isoDateLocal(date) === today);
  const weeks = Math.floor(place / 7) + 1;
  return weeks > 0 ? (calendarLayout.header + weeks * calendarLayout.editDay) * scale : 0;
}

/** Her months, or her years, without end in either direction. */
export function CalendarTimeline(props: Props) {
  const { initialMonth, mode = 'month', onVisibleMonth, onMonthPress, ...marks } = props;
  const { fontScale } = useWindowDimensions();
  const largest = mode === 'month' ? calendarLayout.largestScale : fontScale;
  const scale = Math.max(1, Math.min(largest, fontScale));
  const today = useToday();
  const step = STEP[mode];
  const [around, setAround] = useState({ start: step, end: step });
  const pages = calendarPages(
    initialMonth,
    mode,
    around.start,
    around.end,
    pageHeight(mode, marks.edit ?? false, scale),
  );
  return (
    <PageList
      testID={`calendar-${mode}-list`}
      pages={pages}
      before={around.start}
      // Most often she chooses days that have just passed.
      mark={marks.edit ? todayEnd(initialMonth, today, scale) : 0}
      atFirst={mode === 'month' ? 3 : 1}
      partsOfPage={PARTS[mode]}
      footer={3 * spacing.xxxl}
      onSeenPage={({ date }) => onVisibleMonth?.(date)}
      onNearEnd={(end) => setAround((now) => ({ ...now, [end]: now[end] + step }))}
      drawPage={({ key }, { first, last }) =>
        mode === 'month' ? (
          <CalendarMonthGrid
            month={key}
            today={today}
            firstWeek={first}
            lastWeek={last}
            scale={scale}
            {...marks}
          />
        ) : (
          <YearPage
            year={key}
            today={today}
            firstMonth={first}
            lastMonth={last}
            scale={scale}
            kindFor={marks.kindFor}
            predictedStarts={marks.predictedStarts}
            symptomsFor={marks.symptomsFor}
            onMonthPress={onMonthPress}
          />
        )
      }
    />
  );
}
