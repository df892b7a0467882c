import { eachDayOfInterval } from 'date-fns-jalali/eachDayOfInterval';
import { endOfMonth } from 'date-fns-jalali/endOfMonth';
import { format } from 'date-fns-jalali/format';
import { startOfMonth } from 'date-fns-jalali/startOfMonth';
import { type DateKey, parseISODate } from './dateKeys';

export { addMonths as addJalaliMonths } from 'date-fns-jalali/addMonths';
export { getYear as jalaliYear } from 'date-fns-jalali/getYear';
export { startOfYear as startOfJalaliYear } from 'date-fns-jalali/startOfYear';
export { startOfMonth as startOfJalaliMonth };

/** Heads of the calendar's columns, Saturday first. */
export const persianWeekdays = ['ش', 'ی', 'د', 'س', 'چ', 'پ', 'ج'];

/**
 * The moment's day on the device's clock, with Persian names and Latin digits: "d", "MM", "MMMM",
 * "yyyy", "EEEE", "HH" and "mm" stand for the parts, the rest of the pattern stays as it is.
 */
export function formatJalali(moment: Date, pattern = 'd MMMM yyyy'): string {
  return format(moment, pattern);
}

/** A day's date; day and month where no pattern is given. */
export const formatDateKey = (day: DateKey, pattern = 'd MMMM'): string =>
  formatJalali(parseISODate(day) ?? new Date(), pattern);

/** Day and month stay on one line. */
export const formatUnbrokenDate = (day: DateKey): string =>
  formatDateKey(day).replace(' ', '\u00a0');

export const formatDateRange = ({ start, end }: { start: DateKey; end: DateKey }): string =>
  `${formatDateKey(start)} تا ${formatDateKey(end)}`;

/** The date key of the moment's day on the device's clock. */
export function isoDateLocal(moment: Date): DateKey {
  const month = String(moment.getMonth() + 1).padStart(2, '0');
  const day = String(moment.getDate()).padStart(2, '0');
  return `${moment.getFullYear()}-${month}-${day}`;
}

/** The start of each day of the Jalali month that holds the moment. */
export function daysOfJalaliMonth(moment: Date): Date[] {
  return eachDayOfInterval({ start: startOfMonth(moment), end: endOfMonth(moment) });
}

/** The day's column in a week that begins on Saturday: 0 to 6. */
export function weekdayColumn(day: Date): number {
  return (day.getDay() + 1) % 7;
}
