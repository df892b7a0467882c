import type { HelpArticle } from 'domain/api/help';
import { helpSections } from 'domain/help';
import { namedIn, nameOf } from 'domain/named';
import { holding, searchedText, searchedWords } from 'domain/search';
import { faqGroups } from './faq/faqGroups';

/** Where a word is looked for, and what it counts when it is found there first. */
type Place = { text: string; score: number };

const questions = faqGroups.flatMap(({ entries }) => entries);

/** Levelled once for each article, not anew with each letter that she types. */
const levelled = new WeakMap<HelpArticle, { places: Place[]; names: string[][] }>();

/** The text without its markup; a link counts with its words alone. */
const plainText = (body: string) => body.replace(/\[([^\]]+)\]\([^)]+\)/g, '$1');

function levelledOf(article: HelpArticle) {
  const known = levelled.get(article);
  if (known) return known;
  const { id, title, keywords, sectionId, summary, body } = article;
  const asked = questions.filter(({ helpId }) => helpId === id).map(({ question }) => question);
  const places = [
    { text: searchedText(title, ...keywords), score: 10 },
    { text: searchedText(summary, ...asked), score: 4 },
    { text: searchedText(helpSections[sectionId] ?? '', plainText(body)), score: 1 },
  ];
  const found = { places, names: [title, ...keywords].map(nameOf) };
  levelled.set(article, found);
  return found;
}

/** What each word of a whole keyword counts. */
const NAMED_SCORE = 20;

/** The articles that hold every word, or that she names in a whole sentence, the surest first. */
export function searchHelp(articles: HelpArticle[], query: string): HelpArticle[] {
  const words = searchedWords(query).map(holding);
  if (words.length === 0) return [];
  const named = namedIn(query);
  const found = articles
    .map((article) => {
      const { places, names } = levelledOf(article);
      const [held, count] = [scoreOf(places, words), named(names)];
      return { article, score: held + NAMED_SCORE * count, isSure: held > 0 || count > 1 };
    })
    .filter(({ score }) => score > 0);
  // One word of several says little, but more than an empty page.
  const sure = found.filter(({ isSure }) => isSure);
  return (sure.length > 0 ? sure : found)
    .sort((one, other) => other.score - one.score || one.article.sort - other.article.sort)
    .map(({ article }) => article);
}

/** 0 when a word is missing. */
function scoreOf(places: Place[], words: RegExp[]): number {
  const scores = words.map((word) => places.find(({ text }) => word.test(text))?.score ?? 0);
  return scores.includes(0) ? 0 : scores.reduce((sum, score) => sum + score, 0);
}
