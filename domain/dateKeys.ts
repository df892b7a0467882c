import { trueTime } from './clock';

/**
 * A calendar day is the text "yyyy-mm-dd". Keys compare and sort as text; arithmetic on them runs
 * on whole UTC day numbers, so that no time zone and no daylight saving can move a result.
 */
export type DateKey = string;

const KEY_PATTERN = /^\d{4}-\d{2}-\d{2}$/;
const DAY_MS = 86_400_000;
const MINUTE_MS = 60_000;

/** Iran gave up summer time in 2022; since then its clocks are 3½ hours ahead all year. */
const SUMMER_TIME_END = Date.parse('2022-09-21T19:30:00Z');
const AHEAD_MS = 210 * MINUTE_MS;
let tehranCalendar: Intl.DateTimeFormat | undefined;

/**
 * Days and their keys, as far as they were asked for. Reading and writing a date is slow, and a
 * journal, a calendar and everybody else's journals speak of the same few thousand days.
 */
const knownDays = new Map<DateKey, number>();
const knownKeys = new Map<number, DateKey>();
/** Half a century. */
const MOST_KNOWN = 20_000;

/** The minute that was asked for last: time zones are slow, and today is asked for all the time. */
let latest = { minute: Number.NaN, key: '' };

/** The one definition of "today": the calendar day in Tehran, wherever the phone is. */
export function tehranDateKey(moment: Date = new Date(trueTime())): DateKey {
  const minute = Math.floor(moment.getTime() / MINUTE_MS);
  if (minute !== latest.minute) latest = { minute, key: dayInTehran(moment) };
  return latest.key;
}

function dayInTehran(moment: Date): DateKey {
  // Phones that were never told put their clocks forward still, and would begin the day at eleven.
  // Besides, loading a time zone takes a good part of a start.
  const time = moment.getTime();
  if (time >= SUMMER_TIME_END) return dateFromDay(Math.floor((time + AHEAD_MS) / DAY_MS));
  tehranCalendar ??= new Intl.DateTimeFormat('en-US', {
    timeZone: 'Asia/Tehran',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
  });
  const parts: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = {};
  for (const { type, value } of tehranCalendar.formatToParts(moment)) parts[type] = value;
  return `${parts.year}-${parts.month}-${parts.day}`;
}

/** Whole days from 1970-01-01 to the key's day; null for anything but a real day. */
export function dateDay(text: string | null | undefined): number | null {
  if (!text) return null;
  const known = knownDays.get(text);
  if (known !== undefined) return known;
  if (!KEY_PATTERN.test(text)) return null;
  const midnight = new Date(text);
  // The 30th of February and the 13th month are refused by some engines and carried on by others.
  const isSameDay =
    midnight.getUTCDate() === Number(text.slice(8)) &&
    midnight.getUTCMonth() + 1 === Number(text.slice(5, 7));
  if (!isSameDay) return null;
  return remember(knownDays, text, midnight.getTime() / DAY_MS);
}

export function dateFromDay(day: number): DateKey {
  const key = knownKeys.get(day);
  return key ?? remember(knownKeys, day, new Date(day * DAY_MS).toISOString().slice(0, 10));
}

function remember<Key, Value>(known: Map<Key, Value>, key: Key, value: Value): Value {
  if (known.size === MOST_KNOWN) known.clear();
  known.set(key, value);
  return value;
}

export function dateNumber(key: DateKey): number {
  const day = dateDay(key);
  if (day === null) throw new Error('INVALID_DATE');
  return day;
}

export function addDateDays(key: DateKey, count: number): DateKey {
  if (!Number.isInteger(count)) throw new Error('INVALID_DAY_COUNT');
  return dateFromDay(dateNumber(key) + count);
}

/** Whole days from the first key to the second, negative when the second is earlier. */
export function daysBetween(first: DateKey, second: DateKey): number {
  return dateNumber(second) - dateNumber(first);
}

/** So many days in a row, the given one first. */
export const daysFrom = (start: DateKey, count: number): DateKey[] =>
  Array.from({ length: Math.max(0, count) }, (_, index) => addDateDays(start, index));

/** Each day once, ascending. Records are kept like that: most often there is nothing to do. */
export function distinctDays(days: readonly DateKey[]): readonly DateKey[] {
  const isDone = days.every((day, index) => index === 0 || (days[index - 1] as DateKey) < day);
  return isDone ? days : [...new Set(days)].sort();
}

/** The key's day at noon on the device's clock, for calendar libraries and formatters only. */
export function parseISODate(text: string | null | undefined): Date | null {
  if (!text || !KEY_PATTERN.test(text)) return null;
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  const date = new Date(2000, month - 1, day, 12);
  // The constructor would read the years 0 to 99 as 1900 to 1999.
  date.setFullYear(year, month - 1, day);
  const isSameDay =
    date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
  return isSameDay ? date : null;
}

/**
 * Completed weeks since the anchor on the device's day of the moment; null before the anchor.
 * @public
 */
export function pregnancyWeek(
  anchor: DateKey | null | undefined,
  moment: Date = new Date(),
): number | null {
  const start = dateDay(anchor);
  if (start === null) return null;
  const elapsed = localDay(moment) - start;
  return elapsed < 0 ? null : Math.floor(elapsed / 7);
}

/**
 * Days until the start plus the cycle's length; negative once that day has passed.
 * @public
 */
export function daysUntilNextPeriod(
  lastStart: DateKey | null | undefined,
  cycleLength: number,
  moment: Date = new Date(),
): number | null {
  const start = dateDay(lastStart);
  if (start === null) return null;
  if (!Number.isInteger(cycleLength) || cycleLength < 1 || cycleLength > 365) return null;
  const today = localDay(moment);
  return start > today ? null : start + cycleLength - today;
}

/**
 * The seven days, Saturday first, of the moment's week.
 * @public
 */
export function weekOf(moment: Date = new Date()): Date[] {
  return weekFrom(startOfWeek(moment));
}

/** @public */
export function weeksAround(moment: Date = new Date(), before = 12, after = 4): Date[][] {
  const start = startOfWeek(moment);
  return Array.from({ length: before + after + 1 }, (_, index) =>
    weekFrom(addLocalDays(start, (index - before) * 7)),
  );
}

/**
 * Where the moment's week stands in the weeks around the reference.
 * @public
 */
export function weekIndexOf(moment: Date, reference: Date = new Date(), before = 12): number {
  return before + (localDay(startOfWeek(moment)) - localDay(startOfWeek(reference))) / 7;
}

function weekFrom(start: Date): Date[] {
  return Array.from({ length: 7 }, (_, index) => addLocalDays(start, index));
}

function startOfWeek(moment: Date): Date {
  return addLocalDays(moment, -((moment.getDay() + 1) % 7));
}

/** Midnight of the local day that many days later. */
function addLocalDays(moment: Date, count: number): Date {
  return new Date(moment.getFullYear(), moment.getMonth(), moment.getDate() + count);
}

function localDay(moment: Date): number {
  return Date.UTC(moment.getFullYear(), moment.getMonth(), moment.getDate()) / DAY_MS;
}
