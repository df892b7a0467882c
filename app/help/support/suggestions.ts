import type { HelpArticle } from 'domain/api/help';
import { type SupportTopic, supportTopics } from 'domain/support';
import { searchHelp } from '../searchHelp';

const MOST = 3;

/** Articles that may spare her the wait for an answer, those about her words first. */
export function suggestedHelp(
  articles: HelpArticle[],
  topic: SupportTopic,
  body: string,
): HelpArticle[] {
  const { section } = { section: undefined, ...supportTopics[topic] };
  const own = articles.filter(({ sectionId }) => sectionId === section);
  const found = body.trim().length >= 6 ? searchHelp(articles, firstWords(body)) : [];
  const frequentFirst = [
    ...own.filter(({ popular }) => popular),
    ...own.filter(({ popular }) => !popular),
  ];
  return [...new Set([...found, ...frequentFirst])]
    .filter(({ id }) => id !== 'contact-support')
    .slice(0, MOST);
}

const firstWords = (text: string) =>
  text
    .split(/\s+/)
    .filter((word) => word.length >= 3)
    .slice(0, 4)
    .join(' ');

/** The topic that an article belongs to. */
export const topicOf = (article: HelpArticle | undefined): SupportTopic | undefined =>
  (Object.keys(supportTopics) as SupportTopic[]).find((topic) => {
    const { section } = { section: undefined, ...supportTopics[topic] };
    return section !== undefined && section === article?.sectionId;
  });
