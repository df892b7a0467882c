import { type DateKey, parseISODate } from 'domain/dateKeys';
import { addJalaliMonths, formatJalali, isoDateLocal, startOfJalaliMonth } from 'domain/jalali';
import { hasAny } from '@/diary/dailyEntry';
import type { Entries, LabelDays } from './days';

/** First days of the newest Jalali months and of the next one, oldest first. */
export function monthStarts(today: DateKey, count: number): Date[] {
  const current = startOfJalaliMonth(parseISODate(today) ?? new Date());
  return Array.from({ length: count + 1 }, (_, index) =>
    addJalaliMonths(current, index + 1 - count),
  );
}

/** In each of the newest Jalali months, on how many days any of the labels was logged. */
export function monthlyDays(
  entries: Entries,
  labels: readonly string[],
  today: DateKey,
  count: number,
): LabelDays[] {
  const starts = monthStarts(today, count);
  const logged = [...entries.values()].filter((entry) => hasAny(entry, labels));
  return starts.slice(0, -1).map((start, index) => {
    const from = isoDateLocal(start);
    const to = isoDateLocal(starts[index + 1] ?? start);
    const days = logged.filter(({ date }) => from <= date && date < to).length;
    return { label: formatJalali(start, 'MMMM'), days };
  });
}
