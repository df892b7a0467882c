import { eachDayOfInterval } from 'date-fns-jalali/eachDayOfInterval';
import { endOfMonth } from 'date-fns-jalali/endOfMonth';
import { getDate } from 'date-fns-jalali/getDate';
import { getMonth } from 'date-fns-jalali/getMonth';
import { getYear as jalaliYear } from 'date-fns-jalali/getYear';
import { startOfMonth } from 'date-fns-jalali/startOfMonth';
import { type DateKey, daysBetween, parseISODate } from './dateKeys';

export { addMonths as addJalaliMonths } from 'date-fns-jalali/addMonths';
export { startOfYear as startOfJalaliYear } from 'date-fns-jalali/startOfYear';
export { jalaliYear, startOfMonth as startOfJalaliMonth };

/** Heads of the calendar's columns, Saturday first. */
export const persianWeekdays = ['ش', 'ی', 'د', 'س', 'چ', 'پ', 'ج'];

const months = [
  ...['فروردین', 'اردیبهشت', 'خرداد', 'تیر', 'مرداد', 'شهریور'],
  ...['مهر', 'آبان', 'آذر', 'دی', 'بهمن', 'اسفند'],
];
const weekdays = ['یک‌شنبه', 'دوشنبه', 'سه‌شنبه', 'چهارشنبه', 'پنج‌شنبه', 'جمعه', 'شنبه'];

const twoDigits = (value: number) => String(value).padStart(2, '0');

const parts: Record<string, (moment: Date) => string | number | undefined> = {
  d: getDate,
  MM: (moment) => twoDigits(getMonth(moment) + 1),
  MMMM: (moment) => months[getMonth(moment)],
  yyyy: jalaliYear,
  EEEE: (moment) => weekdays[moment.getDay()],
  HH: (moment) => twoDigits(moment.getHours()),
  mm: (moment) => twoDigits(moment.getMinutes()),
};

/**
 * The moment's day on the device's clock, with Persian names and Latin digits: "d", "MM", "MMMM",
 * "yyyy", "EEEE", "HH" and "mm" stand for the parts, the rest of the pattern stays as it is. The calendar
 * library's own formatter would bring every language's rules along at each start.
 */
export const formatJalali = (moment: Date, pattern = 'd MMMM yyyy'): string =>
  pattern.replace(/MMMM|MM|EEEE|yyyy|HH|mm|d/g, (part) => String(parts[part]?.(moment)));

/** A day's date; day and month where no pattern is given. */
export const formatDateKey = (day: DateKey, pattern = 'd MMMM'): string =>
  formatJalali(parseISODate(day) ?? new Date(), pattern);

/** A day so long ago would be taken for one of this year. */
const LONGEST_WITHOUT_YEAR = 300;

/** Day and month of a day in the past, with its year where it needs one. */
export const formatPastDate = (day: DateKey, today: DateKey): string =>
  formatDateKey(day, daysBetween(day, today) > LONGEST_WITHOUT_YEAR ? 'd MMMM yyyy' : 'd MMMM');

/** Day and month stay on one line. */
export const formatUnbrokenDate = (day: DateKey): string =>
  formatDateKey(day).replace(' ', '\u00a0');

export const formatDateRange = ({ start, end }: { start: DateKey; end: DateKey }): string =>
  start === end ? formatDateKey(start) : `${formatDateKey(start)} تا ${formatDateKey(end)}`;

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
