import type { HelpArticle } from 'domain/api/help';
import { levelSearched } from 'domain/content';
import { helpSections } from 'domain/help';

/** The text without its markup; a link counts with its words alone. */
const plainText = (body: string) =>
  body.replace(/\[([^\]]+)\]\([^)]+\)/g, '$1').replace(/[#*>_`-]+/g, ' ');

/** The articles that hold every word, those with the words in their titles first. */
export function searchHelp(articles: HelpArticle[], query: string): HelpArticle[] {
  const words = levelSearched(query).split(' ').filter(Boolean);
  if (words.length === 0) return [];
  return articles
    .map((article) => ({ article, score: scoreOf(article, words) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score || one.article.sort - other.article.sort)
    .map(({ article }) => article);
}

/** 0 when a word is missing. */
function scoreOf({ title, keywords, sectionId, summary, body }: HelpArticle, words: string[]) {
  const head = levelSearched([title, ...keywords].join(' '));
  const brief = levelSearched(summary);
  const rest = levelSearched(`${helpSections[sectionId]} ${plainText(body)}`);
  const scores = words.map((word) => {
    if (head.includes(word)) return 10;
    if (brief.includes(word)) return 4;
    return rest.includes(word) ? 1 : 0;
  });
  return scores.some((score) => score === 0)
    ? 0
    : scores.reduce<number>((sum, score) => sum + score, 0);
}
