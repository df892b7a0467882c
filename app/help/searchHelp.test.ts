import type { HelpArticle } from 'domain/api/help';
import { faqGroups } from './faq/faqGroups';
import { searchHelp } from './searchHelp';

const article = (id: string, sort: number, own: Partial<HelpArticle>): HelpArticle => ({
  ...{ id, sort, sectionId: 'tracking', title: 'راهنما', summary: 'خلاصه', body: '' },
  ...{ keywords: [], related: [], screens: [], popular: false, updatedAt: '' },
  ...own,
});

const articles = [
  article('body', 1, { summary: 'ویرایش', body: 'می‌شود [پریود](help:period)' }),
  article('keyword', 2, { keywords: ['پریود'], body: 'ویرایش' }),
  article('title', 3, { title: 'ویرایش پریود' }),
  article('half', 4, { title: 'پریود', summary: '28 روز' }),
];

test.each([
  ['ویرایش پریود', ['title', 'keyword', 'body']],
  ['«می شود»؟', ['body']],
  ['میشود', ['body']],
  ['پري', ['keyword', 'title', 'half', 'body']],
  ['۲۸ روز', ['half']],
  ['help', []],
  [' \u200c ', []],
])('%s', (query, ids) => {
  expect(searchHelp(articles, query).map(({ id }) => id)).toEqual(ids);
});

test('every frequent question, typed as it is, finds the article that answers it in full', () => {
  const questions = faqGroups.flatMap(({ entries }) => entries);
  const unanswered = questions.filter(
    ({ question, helpId }) => searchHelp([article(helpId, 1, {})], question).length === 0,
  );
  expect(unanswered).toEqual([]);
});
