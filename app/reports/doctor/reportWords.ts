import { addDateDays, type DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';

export const reportDate = (key: DateKey): string => formatDateKey(key, 'd MMMM yyyy');

/** Days that follow each other become one stretch; the year stands once where one is enough. */
export function reportDates(keys: DateKey[]): string {
  const runs: { first: DateKey; last: DateKey }[] = [];
  for (const key of [...new Set(keys)].sort()) {
    const run = runs.at(-1);
    if (run && addDateDays(run.last, 1) === key) run.last = key;
    else runs.push({ first: key, last: key });
  }
  if (runs.length === 0) return 'ثبت نشده';
  const years = new Set(runs.flatMap((run) => [run.first, run.last]).map(yearOf));
  const write = years.size === 1 ? (key: DateKey) => formatDateKey(key) : reportDate;
  const items = runs.map(({ first, last }) =>
    first === last ? write(first) : `${write(first)} تا ${write(last)}`,
  );
  return `${items.join('، ')}${years.size === 1 ? ` (سال ${[...years][0]})` : ''}`;
}

const yearOf = (key: DateKey) => formatDateKey(key, 'yyyy');

/** Without zeros that say nothing. */
export const reportNumber = (value: number, decimals = 1): string =>
  String(Number(value.toFixed(decimals)));
