import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { spokenWords } from 'domain/assistant/spoken';
import { contentTopics } from 'domain/contentTopics';
import type { Article } from '../content/articles';
import { topicWords } from '../content/search';

/** «ام» ends «خسته‌ام» and «بچه‌ام». Of whom she speaks is not yet about what. */
const stopWords = new Set(
  spokenWords(
    'من تو ما که را رو از به با برای در و یا این آن یک هم است هست می کردن کنم کن چطور چرا درباره مورد بیشتر توضیح بده بگو لطفا میخواهم خواهم بدانم بخوانم چی چه یعنی چگونه آیا ام امروز فردا الان شوهر شوهرم همسر همسرم',
  ),
);

/** A short question with one of these in it and no subject goes on with what she asked before. */
const followUp = /بیشتر|توضیح|یعنی|چطور|چرا|همین|اون|این/;

const wordsOf = (text: string) =>
  spokenWords(text).filter((word) => word.length > 1 && !stopWords.has(word));

/** As names and titles are kept: «یادآورها» is «یادآور», and «بارداری» is «باردار». */
const rootOf = (word: string) => word.replace(/(?<=...)(?:ها|ات|ی)$/, '');

const endings = /^(?:ها|ه?ات|ی|ه)?(?:[متش](?:و|ون|ونو|ه)?)?$/;

/** What her word may be without its endings: «پریودم» is «پریود», and «همرام» is «همراه». */
export function rootsOf(word: string): string[] {
  const roots = [word];
  for (let length = Math.max(2, word.length - 6); length < word.length; length += 1) {
    const [start, end] = [word.slice(0, length), word.slice(length)];
    if (endings.test(end)) roots.push(start);
    if (/^[متش]/.test(end) && endings.test(end)) roots.push(`${start}ه`);
  }
  return roots;
}

/** Her words by all that they may be. */
const byRoot = (words: string[]) =>
  new Map(words.flatMap((word) => rootsOf(word).map((root) => [root, word] as const)));

/** What of her words is this name. It counts when all of it is there: «از دست رفتن» is no «دست». */
function wordsNaming(name: string[], words: ReadonlyMap<string, string>): string[] {
  const found = name.flatMap((part) => words.get(part) ?? []);
  return found.length === name.length ? found : [];
}

const nameOf = (text: string) => wordsOf(text).map(rootOf);
const subjectNames = Object.keys(contentTopics).flatMap(topicWords).map(nameOf);

export function searchWords(question: string, lastQuestion = ''): string[] {
  const words = wordsOf(question);
  const roots = byRoot(words);
  const namesSubject = subjectNames.some((name) => wordsNaming(name, roots).length > 0);
  if (words.length <= 2 && followUp.test(question) && !namesSubject)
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

/** An article with what it is found by. */
type Evidence<Entry extends Text = Article> = {
  article: Entry;
  /** What it is about, each name in its words. */
  names: string[][];
  title: string[];
  /** What its title and its summary mention. */
  mentions: ReadonlySet<string>;
  topic?: AssistantTopicId;
};

const wordsOfText = ({ title, summary }: Text) => ({
  title: nameOf(title),
  mentions: new Set(nameOf(`${title} ${summary}`)),
});

export const evidenceOf = (article: Article): Evidence => ({
  article,
  ...wordsOfText(article),
  names: (article.topics ?? []).flatMap(topicWords).map(nameOf),
  topic: categoryTopics[article.categoryId],
});

export const helpEvidenceOf = (article: HelpArticle): Evidence<HelpArticle> => ({
  article,
  ...wordsOfText(article),
  names: [article.title, ...article.keywords].map(nameOf),
  topic: 'app',
});

/** An article that is about some of her words. */
export type Found<Entry> = { article: Entry; named: string[]; score: number };

const namedWeight = 4;

/**
 * The three that say most about her words. One stray word of a title or a summary is no reason to
 * show an article: “how are you today” would be answered with an illness.
 */
export function rankEvidence<Entry extends Text>(
  candidates: Evidence<Entry>[],
  words: string[],
  topic: AssistantTopicId,
): Found<Entry>[] {
  const roots = byRoot(words);
  return candidates
    .map(({ article, names, title, mentions, topic: own }) => {
      const named = new Set(names.flatMap((name) => wordsNaming(name, roots)));
      const mentioned = new Set(
        [...roots].flatMap(([root, word]) =>
          mentions.has(root) && !named.has(word) ? [word] : [],
        ),
      );
      const isTitle = wordsNaming(title, roots).length > 0;
      const score =
        namedWeight * named.size + mentioned.size + Number(isTitle) + Number(own === topic);
      return { article, named: [...named], score };
    })
    .filter(({ named }) => named.length > 0)
    .sort((one, other) => other.score - one.score || (one.article.id < other.article.id ? -1 : 1))
    .slice(0, 3);
}
