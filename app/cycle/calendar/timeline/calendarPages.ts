import type { DateKey } from 'domain/dateKeys';
import {
  addJalaliMonths,
  daysOfJalaliMonth,
  isoDateLocal,
  startOfJalaliMonth,
  startOfJalaliYear,
  weekdayColumn,
} from 'domain/jalali';

const COMPACT_CELLS = 42;

export type CalendarMode = 'month' | 'year';

/** One page of the timeline, with its exact place, so that nothing has to be measured. */
export type CalendarPage = { date: Date; key: DateKey; length: number; offset: number };

/** A month as whole weeks from Saturday to Friday; blanks stand where it has no day. */
export function calendarCells(month: Date, compact = false): (Date | null)[] {
  const days = daysOfJalaliMonth(month);
  const blanks = weekdayColumn(startOfJalaliMonth(month));
  const filled = blanks + days.length;
  const length = compact ? COMPACT_CELLS : Math.ceil(filled / 7) * 7;
  return [...Array<null>(blanks).fill(null), ...days, ...Array<null>(length - filled).fill(null)];
}

/** The first days of the twelve months of the Jalali year that holds the date. */
export function calendarYearMonths(date: Date): Date[] {
  const first = startOfJalaliYear(date);
  return Array.from({ length: 12 }, (_, index) => addJalaliMonths(first, index));
}

/** Pages around the anchor's own, which stands at the index `before`. */
export function calendarPages(
  anchor: Date,
  mode: CalendarMode,
  before: number,
  after: number,
  heightOf: (date: Date) => number,
): CalendarPage[] {
  const base = mode === 'year' ? startOfJalaliYear(anchor) : startOfJalaliMonth(anchor);
  const step = mode === 'year' ? 12 : 1;
  let offset = 0;
  return Array.from({ length: before + after + 1 }, (_, index) => {
    const date = addJalaliMonths(base, (index - before) * step);
    const page = { date, key: isoDateLocal(date), length: heightOf(date), offset };
    offset += page.length;
    return page;
  });
}
