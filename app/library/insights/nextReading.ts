import type { ReadingEntry } from 'domain/api/content';

const MOST = 3;

/** The first few articles, those that she has finished after the others. */
export const unreadFirst = (entries: ReadingEntry[], finished: ReadonlySet<string>) =>
  [
    ...entries.filter(({ id }) => !finished.has(id)),
    ...entries.filter(({ id }) => finished.has(id)),
  ].slice(0, MOST);

/** The first few articles that no list above them shows. */
export const notListed = (entries: ReadingEntry[], listed: ReadingEntry[]) =>
  entries.filter((entry) => !listed.includes(entry)).slice(0, MOST);
