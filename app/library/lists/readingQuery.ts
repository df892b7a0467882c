import { normalizeContent } from 'domain/content';

/** As `normalizeContent`, and a word stretched with tatweel is the same word. */
const normalizeReadingQuery = (text: string) => normalizeContent(text).replaceAll('\u0640', '');

/** Whether a text holds every word of a query, however they were typed. */
export function matchesReadingQuery(text: string, query: string): boolean {
  const searched = normalizeReadingQuery(text);
  return normalizeReadingQuery(query)
    .split(' ')
    .every((word) => searched.includes(word));
}
