import type { ReadingEntry } from 'domain/api/content';

/** What she has finished comes after the others. */
export const unreadFirst = (entries: ReadingEntry[], finished: ReadonlySet<string>) => [
  ...entries.filter(({ id }) => !finished.has(id)),
  ...entries.filter(({ id }) => finished.has(id)),
];

/** What no list above shows. */
export const notListed = (entries: ReadingEntry[], listed: ReadingEntry[]) =>
  entries.filter((entry) => !listed.includes(entry));
