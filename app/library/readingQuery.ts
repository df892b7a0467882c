import { normalizeContent } from 'domain/content';

/** Tatweel only stretches a word; parts of a word may be typed apart, joined or together. */
const wordsOf = (text: string) =>
  normalizeContent(text).replaceAll('\u0640', '').split(' ').filter(Boolean);

export const isBlankQuery = (query: string) => wordsOf(query).length === 0;

/** Whether a text holds every word of a query, however they were typed. */
export function matchesReadingQuery(text: string, query: string): boolean {
  const searched = wordsOf(text).join('');
  return wordsOf(query).every((word) => searched.includes(word));
}
