import { levelSearched } from 'domain/content';

const wordsOf = (text: string) => levelSearched(text).split(' ').filter(Boolean);

export const isBlankQuery = (query: string) => wordsOf(query).length === 0;

/** Whether a text holds every word of a query, typed with its parts apart, joined or together. */
export function matchesReadingQuery(text: string, query: string): boolean {
  const searched = wordsOf(text).join('');
  return wordsOf(query).every((word) => searched.includes(word));
}
