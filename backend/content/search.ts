import type { ReadingEntry } from 'domain/api/content';
import { contentTopics, isContentTopic } from 'domain/contentTopics';
import { beginningWith, searchedText, searchedWords } from 'domain/search';
import type { Article } from './articles';

export const topicWords = (slug: string) =>
  isContentTopic(slug) ? [contentTopics[slug].label, ...contentTopics[slug].aliases] : [];

/** Letters of a query. One sign can stand for a whole sentence, and long patterns take seconds. */
const LONGEST_QUERY = 200;

/** Finds the articles that hold every word: by title first, then by subject, then by text. */
export function createSearch(articles: Article[]) {
  const index = articles.map(({ body, ...entry }) => {
    const title = searchedText(entry.title);
    const subject = searchedText(
      entry.title,
      entry.category,
      ...(entry.topics ?? []).flatMap(topicWords),
    );
    return { entry, places: [title, subject, `${subject} ${searchedText(entry.summary, body)}`] };
  });

  return (query: string, categoryId?: string): ReadingEntry[] => {
    const words = searchedWords(query.normalize('NFKC').slice(0, LONGEST_QUERY));
    if (query && words.length === 0) return [];
    const phrase = beginningWith(words.join(''));
    const patterns = words.map(beginningWith);
    return index
      .filter(({ entry }) => !categoryId || entry.categoryId === categoryId)
      .map(({ entry, places }) => {
        const hits = places.flatMap((text) => [
          phrase.test(text),
          patterns.every((pattern) => pattern.test(text)),
        ]);
        return { entry, rank: hits.indexOf(true) };
      })
      .filter(({ rank }) => rank >= 0)
      .sort((one, other) => one.rank - other.rank)
      .map(({ entry }) => entry);
  };
}
