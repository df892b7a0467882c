import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { normalizeAssistantText } from 'domain/assistant/text';
import { contentTopics } from 'domain/contentTopics';
import type { Article } from '../content/articles';
import { topicWords } from '../content/search';

/** «ام» ends «خسته‌ام» and «بچه‌ام». */
const stopWords = new Set(
  'من تو ما که را رو از به با برای در و یا این آن یک هم است هست می کنم کن چطور چرا درباره مورد بیشتر توضیح بده بگو لطفا میخواهم خواهم بدانم بخوانم چی چه یعنی چگونه آیا ام'.split(
    ' ',
  ),
);

/** A short question with one of these in it and no subject goes on with what she asked before. */
const followUp = /بیشتر|توضیح|یعنی|چطور|چرا|همین|اون|این/;

const wordsOf = (text: string) =>
  normalizeAssistantText(text)
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter((word) => word.length > 1 && !stopWords.has(word));

/** The words of a text of the library; a compound also as many write it, without its joiner. */
const wordsToFind = (text: string) => new Set(wordsOf(`${text} ${text.replaceAll('\u200c', '')}`));

const subjectNames = Object.keys(contentTopics).flatMap(topicWords).map(wordsOf);
const namesSubject = (words: string[]) =>
  subjectNames.some((name) => name.every((word) => words.includes(word)));

export function searchWords(question: string, lastQuestion = ''): string[] {
  const words = wordsOf(question);
  if (words.length <= 2 && followUp.test(question) && !namesSubject(words))
    words.push(...wordsOf(lastQuestion));
  return [...new Set(words)].slice(0, 16);
}

/** What a conversation is about when the library's category fits it. */
const categoryTopics: Record<string, AssistantTopicId> = {
  C01: 'cycle',
  C02: 'symptoms',
  C03: 'symptoms',
  C04: 'relationship',
  C05: 'symptoms',
  C06: 'ttc',
  C07: 'pregnancy',
  C08: 'pregnancy',
  C09: 'perimenopause',
  C10: 'wellbeing',
  C11: 'visit',
};

type Text = { id: string; title: string; summary: string };

/** An article with the words it is found by. */
type Evidence<Entry extends Text = Article> = {
  article: Entry;
  /** How much each of its words says about what it is about. */
  weights: Map<string, number>;
  topic?: AssistantTopicId;
};

const subjectWeight = 4;

/** What stands further down weighs more. */
const weigh = (...texts: [weight: number, text: string][]) =>
  new Map(
    texts.flatMap(([weight, text]) =>
      [...wordsToFind(text)].map((word) => [word, weight] as const),
    ),
  );

export const evidenceOf = (article: Article): Evidence => ({
  article,
  weights: weigh(
    [1, `${article.title} ${article.summary}`],
    [subjectWeight, (article.topics ?? []).flatMap(topicWords).join(' ')],
  ),
  topic: categoryTopics[article.categoryId],
});

export const helpEvidenceOf = (article: HelpArticle): Evidence<HelpArticle> => ({
  article,
  weights: weigh(
    [1, article.summary],
    [subjectWeight, article.keywords.join(' ')],
    [subjectWeight + 1, article.title],
  ),
  topic: 'app',
});

/**
 * The three that say most about the words; «پریودم» is «پریود», too. One stray word of a title or a
 * summary is no reason to show an article: “how are you today” would be answered with an illness.
 */
export function rankEvidence<Entry extends Text>(
  candidates: Evidence<Entry>[],
  words: string[],
  topic: AssistantTopicId,
  leastSubjects = 1,
): Entry[] {
  return candidates
    .map(({ article, weights, topic: own }) => {
      const relevance = words
        .map((word) => weights.get(word) ?? weights.get(word.replace(/م$/, '')) ?? 0)
        .reduce((sum, weight) => sum + weight, 0);
      return { article, relevance, score: relevance + Number(own === topic) };
    })
    .filter(({ relevance }) => relevance >= leastSubjects * subjectWeight)
    .sort((one, other) => other.score - one.score || (one.article.id < other.article.id ? -1 : 1))
    .slice(0, 3)
    .map(({ article }) => article);
}
