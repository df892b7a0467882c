/*
 * Sends requests to the content routes inside the process, without opening a port. The validator
 * and the error handler are set before the routes are registered, so queries are checked and
 * errors answered through the backend's own functions. `inject` waits for the registered routes to
 * load. The library is the real one, so the ids expected from a search depend on what the articles
 * say.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ArticleList, ReadingEntry, Story } from 'domain/api/content';
import fastify from 'fastify';
import { answerError } from '../http/errors';
import { checkRequest } from '../http/validation';
import { contentRoutes } from './routes';

const server = fastify();
server.setValidatorCompiler(checkRequest);
server.setErrorHandler(answerError({ now: () => new Date() }));
server.register(contentRoutes);

const get = (path: string, headers = {}) => server.inject({ url: `/v1/content/${path}`, headers });
const search = async (query: Record<string, string>) => {
  const reply = await get(`articles?${new URLSearchParams(query)}`);
  return reply.json<ArticleList>();
};

test('the whole list comes without texts, one article with its text, sources and review mark', async () => {
  // Equal numbers show that nothing was cut off. The limit must therefore stay at least as high as
  // the number of articles.
  const { entries, total } = await search({ q: '', limit: '500' });
  assert.equal(entries.length, total);
  assert.ok(entries.every((entry) => !('body' in entry)));
  const { body } = (await get('articles/KQ001')).json<ReadingEntry>();
  // With the `s` flag the pattern runs across lines, so the warning has to stand somewhere after
  // the heading of the sources.
  assert.match(body ?? '', /\n## منابع\n.+هنوز بازبینی پزشکی نشده/s);
});

test('search finds words however they are typed, titles first', async () => {
  const firstOf = async (q: string) => (await search({ q })).entries[0]?.id;
  assert.equal(await firstOf('سندرم تخمدان پلی‌کیستیک'), 'KQ014');
  assert.equal(await firstOf('pcos'), 'KQ014');
  // Typed with the Arabic ي in place of the Persian ی. The queries after it separate the letters
  // of a name, add a question mark and leave the sign off آ.
  assert.equal(await firstOf('يائسگي'), 'KQ045');
  assert.equal(await firstOf('آی یو دی'), 'KQ057');
  assert.equal(await firstOf('پاپ‌اسمير؟'), 'KQ050');
  assert.equal(await firstOf('ازمایش ازدواج'), 'KQ052');
  assert.equal(await firstOf('شترمرغ'), undefined);
  // The end of one word and the beginning of the next: «هنوز ادامه».
  assert.equal(await firstOf('وزادامه'), undefined);
  // A query of nothing but punctuation finds nothing, unlike the empty one above, which lists
  // everything.
  assert.equal(await firstOf('؟'), undefined);
  // The limit shortens the entries, while `total` still counts each article found.
  const { entries, total } = await search({ q: 'درد', category: 'C07', limit: '1' });
  assert.equal(entries.length, 1);
  assert.ok(total > 1);
  assert.equal(entries[0]?.categoryId, 'C07');
});

test('pictures are found by their names alone', async () => {
  const stories = (await get('stories')).json<Story[]>();
  const { image } = stories.flatMap(({ slides }) => slides).find((slide) => slide.image) ?? {};
  // The encoded slash in `KQ001%2Fcard` spells a real key of the covers, but the route adds the
  // size to it and so finds none. The path with dots is a key like any other and opens no file. A
  // story picture answers to its hash, not to the name of its file.
  const statuses = {
    'covers/KQ001': 200,
    'covers/KQ001?size=card': 200,
    [`story-images/${image}`]: 200,
    'covers/KQ999': 404,
    'covers/KQ001%2Fcard': 404,
    'covers/..%2F..%2Farticles%2FKQ001.md': 404,
    'story-images/long-exhale': 404,
    'articles/kq001': 404,
  };
  for (const [path, status] of Object.entries(statuses))
    assert.equal((await get(path)).statusCode, status, path);
});

test('what a reader has already is not sent again', async () => {
  const first = await get('stories');
  // Sending back the tag of the first answer gives status 304 and no body.
  const again = await get('stories', { 'if-none-match': first.headers.etag });
  assert.deepEqual([again.statusCode, again.body], [304, '']);
});
