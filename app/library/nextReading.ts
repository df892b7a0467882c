import type { ReadingEntry } from 'domain/api/content';
import type { HistoryItem } from 'domain/api/reading';

/** Her progress at the last line: only the button below it makes an article finished. */
const LAST_LINE = 99;

/** What need not be offered to her again. */
export const readThrough = (history: HistoryItem[]): Set<string> =>
  new Set(history.filter(({ progress }) => progress >= LAST_LINE).map(({ id }) => id));

/** What she has read comes after the others. */
export const unreadFirst = (entries: ReadingEntry[], read: ReadonlySet<string>) => [
  ...entries.filter(({ id }) => !read.has(id)),
  ...entries.filter(({ id }) => read.has(id)),
];

/** What no list above shows. */
export const notListed = (entries: ReadingEntry[], listed: ReadingEntry[]) =>
  entries.filter((entry) => !listed.includes(entry));
