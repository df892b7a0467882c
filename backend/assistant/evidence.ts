import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { contentTopics } from 'domain/contentTopics';
import { byRoot, nameOf, tellingWords, wordsNaming } from 'domain/named';
import type { Article } from '../content/articles';
import { topicWords } from '../content/search';

/** A short question with one of these in it and no subject goes on with what she asked before. */
const followUp = /بیشتر|توضیح|یعنی|چطور|چرا|همین|اون|این/;

const subjectNames = Object.keys(contentTopics).flatMap(topicWords).map(nameOf);

export function searchWords(question: string, lastQuestion = ''): string[] {
  const words = tellingWords(question);
  const roots = byRoot(words);
  const namesSubject = subjectNames.some((name) => wordsNaming(name, roots).length > 0);
  if (words.length <= 2 && followUp.test(question) && !namesSubject)
    words.push(...tellingWords(lastQuestion));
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
  /** Those of its first subject. */
  mainNames: string[][];
  title: string[];
  /** What its title and its summary mention. */
  mentions: ReadonlySet<string>;
  topic?: AssistantTopicId;
};

const wordsOfText = ({ title, summary }: Text) => ({
  title: nameOf(title),
  mentions: new Set(nameOf(`${title} ${summary}`)),
});

export function evidenceOf(article: Article): Evidence {
  const [mainNames = [], ...others] = (article.topics ?? []).map((slug) =>
    topicWords(slug).map(nameOf),
  );
  return {
    article,
    ...wordsOfText(article),
    names: [...mainNames, ...others.flat()],
    mainNames,
    topic: categoryTopics[article.categoryId],
  };
}

export const helpEvidenceOf = (article: HelpArticle): Evidence<HelpArticle> => ({
  article,
  ...wordsOfText(article),
  names: [article.title, ...article.keywords].map(nameOf),
  mainNames: [],
  topic: 'app',
});

/** An article that is about some of her words. */
export type Found<Entry> = {
  article: Entry;
  named: string[];
  /** Whether a name of several words is there. */
  isSure: boolean;
  score: number;
};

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
    .map(({ article, names, mainNames, title, mentions, topic: own }) => {
      const found = names.map((name) => wordsNaming(name, roots));
      const named = new Set(found.flat());
      const mentioned = new Set(
        [...roots].flatMap(([root, word]) =>
          mentions.has(root) && !named.has(word) ? [word] : [],
        ),
      );
      const fitting = [
        wordsNaming(title, roots).length > 0,
        mainNames.some((name) => wordsNaming(name, roots).length > 0),
        own === topic,
      ].filter(Boolean);
      const score = namedWeight * named.size + mentioned.size + fitting.length;
      return { article, named: [...named], isSure: found.some(({ length }) => length > 1), score };
    })
    .filter(({ named }) => named.length > 0)
    .sort((one, other) => other.score - one.score || (one.article.id < other.article.id ? -1 : 1))
    .slice(0, 3);
}
