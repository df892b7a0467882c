import type { ReadingEntry } from 'domain/api/content';

/** What has most in common with an article: a shared topic counts twice as much as its category. */
export function relatedEntries(
  { id, topics = [], categoryId }: ReadingEntry,
  catalog: ReadingEntry[],
  limit = 3,
): ReadingEntry[] {
  const scoreOf = (other: ReadingEntry) =>
    2 * (other.topics ?? []).filter((topic) => topics.includes(topic)).length +
    (other.categoryId === categoryId ? 1 : 0);
  return catalog
    .filter((other) => other.id !== id)
    .map((entry) => ({ entry, score: scoreOf(entry) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .slice(0, limit)
    .map(({ entry }) => entry);
}
