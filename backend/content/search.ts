import type { ReadingEntry } from 'domain/api/content';
import { normalizeContent } from 'domain/content';
import { contentTopics, isContentTopic } from 'domain/contentTopics';
import { toEnglishDigits } from 'domain/digits';
import type { Article } from './articles';

const betweenWords = /[^\p{L}\p{N}]+/u;

const wordsOf = (text: string) =>
  normalizeContent(toEnglishDigits(text)).split(betweenWords).filter(Boolean);

/** Without any gaps a word is found whether its parts were typed apart, joined or together. */
const solid = (...texts: string[]) => wordsOf(texts.join(' ')).join('');

export const topicWords = (slug: string) =>
  isContentTopic(slug) ? [contentTopics[slug].label, ...contentTopics[slug].aliases] : [];

/** Finds the articles that hold every word: by title first, then by subject, then by text. */
export function createSearch(articles: Article[]) {
  const index = articles.map(({ body, ...entry }) => {
    const title = solid(entry.title);
    const subject = solid(entry.title, entry.category, ...(entry.topics ?? []).flatMap(topicWords));
    return { entry, places: [title, subject, subject + solid(entry.summary, body)] };
  });

  return (query: string, categoryId?: string): ReadingEntry[] => {
    const words = wordsOf(query);
    const phrase = words.join('');
    return index
      .filter(({ entry }) => !categoryId || entry.categoryId === categoryId)
      .map(({ entry, places }) => {
        const hits = places.flatMap((text) => [
          text.includes(phrase),
          words.every((word) => text.includes(word)),
        ]);
        return { entry, rank: hits.indexOf(true) };
      })
      .filter(({ rank }) => rank >= 0)
      .sort((one, other) => one.rank - other.rank)
      .map(({ entry }) => entry);
  };
}
