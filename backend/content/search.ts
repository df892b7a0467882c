import type { ReadingEntry } from 'domain/api/content';
import { urgentReply } from 'domain/assistant/urgent/answer';
import { contentTopics, isContentTopic } from 'domain/contentTopics';
import { namedIn, nameOf } from 'domain/named';
import { beginningWith, searchedText, searchedWords } from 'domain/search';
import type { Article } from './articles';

export const topicWords = (slug: string) =>
  isContentTopic(slug) ? [contentTopics[slug].label, ...contentTopics[slug].aliases] : [];

/** Letters of a query. One sign can stand for a whole sentence, and long patterns take seconds. */
const LONGEST_QUERY = 200;

/** What she writes of can't wait, and this is about it. */
const URGENT = -1;
/** Nothing of it is there. */
const MISSING = Number.POSITIVE_INFINITY;

/** Where the words lie scattered over several subjects, and then only in the text. */
const SCATTERED = 3;

/**
 * Finds the articles that hold every word, by title first, then by subject, then by text. A subject
 * that she names in a whole sentence comes before words that lie scattered, and what can't wait
 * before all.
 */
export function createSearch(articles: Article[]) {
  const index = articles.map(({ body, ...entry }) => {
    const title = searchedText(entry.title);
    const subject = searchedText(
      entry.title,
      entry.category,
      ...(entry.topics ?? []).flatMap(topicWords),
    );
    const names = (entry.topics ?? []).flatMap(topicWords).map(nameOf);
    const text = `${subject} ${searchedText(entry.summary, body)}`;
    return { entry, names, places: [title, subject, text] };
  });

  return (query: string, categoryId?: string): ReadingEntry[] => {
    const asked = query.normalize('NFKC').slice(0, LONGEST_QUERY);
    const words = searchedWords(asked);
    if (query && words.length === 0) return [];
    const phrase = beginningWith(words.join(''));
    const patterns = words.map(beginningWith);
    const named = namedIn(asked);
    const urgent = urgentReply(asked)?.sources?.map(({ id }) => id);
    return index
      .filter(({ entry }) => !categoryId || entry.categoryId === categoryId)
      .map(({ entry, names, places }) => {
        if (urgent?.includes(entry.id)) return { entry, rank: URGENT };
        const hits = places.flatMap((text) => [
          phrase.test(text),
          patterns.every((pattern) => pattern.test(text)),
        ]);
        const rank = hits.includes(true) ? hits.indexOf(true) : MISSING;
        if (rank < SCATTERED) return { entry, rank };
        const count = named(names);
        return { entry, rank: count > 0 ? SCATTERED - 1 + 1 / (1 + count) : rank };
      })
      .filter(({ rank }) => rank < MISSING)
      .sort((one, other) => one.rank - other.rank)
      .map(({ entry }) => entry);
  };
}
