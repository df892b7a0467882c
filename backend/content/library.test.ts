/*
 * Checks the real content for rules that reach across files and that no single file can show:
 * links with a target, topics and weeks with an article, stories with a picture, titles repeated
 * in code. The library is read before the first test, so a file that can't be served fails the
 * whole run here.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { pregnancyWeekLimits } from 'domain/content';
import { contentTopics } from 'domain/contentTopics';
import { readLibrary } from './library';
import { sourcesIn } from './testSources';

const { articles, categories, paths, stories, covers } = await readLibrary();
const ids = new Set(articles.map(({ id }) => id));

test('every link of an article and a story and every lesson leads to an article', () => {
  const slides = stories.flatMap((story) => story.slides);
  // Takes the targets of links that don't begin with "https:", so "[x](KQ014)" gives KQ014 and the
  // addresses of sources are passed over. Stories and slides without an article add an empty list,
  // and so nothing.
  const targets = [
    ...articles.flatMap(({ body }) =>
      [...body.matchAll(/\]\((?!https:)([^)]+)\)/g)].map(([, id]) => id),
    ),
    ...paths.flatMap(({ articleIds }) => articleIds),
    ...stories.flatMap(({ articleId }) => articleId ?? []),
    ...slides.flatMap(({ link }) => (link?.kind === 'article' ? link.articleId : [])),
  ];
  assert.deepEqual(
    targets.filter((id) => !ids.has(id ?? '')),
    [],
  );
});

test('every topic, category and week of pregnancy has something to read', () => {
  // Entries of other formats don't fill a gap in the checks below.
  const readable = articles.filter(({ format }) => format === 'article');
  const topics = new Set<string | undefined>(readable.flatMap((article) => article.topics));
  assert.deepEqual(
    Object.keys(contentTopics).filter((topic) => !topics.has(topic)),
    [],
  );
  assert.deepEqual(
    categories.filter(({ id }) => !readable.some(({ categoryId }) => categoryId === id)),
    [],
  );
  // Both ends count, here and in an article: one from week 5 to week 8 covers 5, 6, 7 and 8. An
  // article without weeks covers none.
  for (let week = pregnancyWeekLimits.min; week <= pregnancyWeekLimits.max; week++) {
    const isOfWeek = readable.some(
      ({ pregnancyWeeks: weeks }) => weeks && weeks.from <= week && week <= weeks.to,
    );
    assert.ok(isOfWeek, `week ${week}`);
  }
});

test('no story stands there without a picture', () => {
  // A story that belongs to an article needs that article's card cover; any other needs an image
  // on at least one slide.
  const bare = stories.filter(({ articleId, slides }) =>
    articleId ? !covers.has(`${articleId}/card`) : !slides.some(({ image }) => image),
  );
  assert.deepEqual(bare, []);
});

test('the first article that warns is the one about pregnancy, to which its dashboard leads', () => {
  // The articles come in the order of their file names, so a new one with this word in its title
  // and a lower id would take the place.
  assert.equal(articles.find(({ title }) => title.includes('هشدار'))?.categoryId, 'C07');
});

test('titles that the code repeats are those of the articles', () => {
  // Finds an id followed by a title, as in `KQ014: '…'`, `'KQ014': '…'` or `id: 'KQ014', title:
  // '…'`.
  const repeated = [...sourcesIn('app/'), ...sourcesIn('domain/')].flatMap(({ text }) => [
    ...text.matchAll(/(KQ\d{3})'?(?:,\s*title)?: '([^']+)'/g),
  ]);
  // If the code were written differently and the pattern matched nothing, the loop below would
  // pass without comparing a title.
  assert.ok(repeated.length > 10);
  for (const [, id, title] of repeated)
    assert.equal(articles.find((article) => article.id === id)?.title, title);
});
