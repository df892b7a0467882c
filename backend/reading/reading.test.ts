import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testBackend } from '../testBackend';

const backend = await testBackend();

async function newReader() {
  const { call } = await backend.signIn();
  return {
    call,
    save: (id: string, saved: boolean) => call(`PUT /v1/me/reading/bookmarks/${id}`, { saved }),
    read: (id: string, progress: unknown) => call(`PUT /v1/me/reading/history/${id}`, { progress }),
    saved: async () => {
      const { body } = await call('GET /v1/me/reading/bookmarks');
      return body.map(({ id }: { id: string }) => id);
    },
    history: async () => (await call('GET /v1/me/reading/history')).body,
  };
}

test('saved articles are listed newest first, without their texts, and each for one user', async () => {
  const { call, save, saved } = await newReader();
  for (const id of ['KQ001', 'KQ014', 'KQ003', 'KQ001']) {
    assert.equal((await save(id, true)).status, 200);
    backend.clock.pass(1);
  }
  assert.deepEqual(await saved(), ['KQ003', 'KQ014', 'KQ001']);
  await save('KQ014', false);
  assert.deepEqual(await saved(), ['KQ003', 'KQ001']);

  const [entry] = (await call('GET /v1/me/reading/bookmarks')).body;
  const article = (await backend.call('GET /v1/content/articles/KQ003')).body;
  assert.deepEqual({ ...entry, body: article.body }, article);
  assert.deepEqual(await (await newReader()).saved(), []);
});

test('an article counts as read as far as she ever got', async () => {
  const { call, read, history } = await newReader();
  await read('KQ001', 100);
  backend.clock.pass(60);
  await read('KQ002', 40);
  backend.clock.pass(60);
  await Promise.all([0, 60, 12].map((progress) => read('KQ001', progress)));

  const [first, second] = await history();
  assert.deepEqual([first.id, first.progress], ['KQ001', 100]);
  assert.deepEqual([second.id, second.progress], ['KQ002', 40]);
  assert.equal(Date.parse(first.lastReadAt), backend.clock.now().getTime());

  await call('DELETE /v1/me/reading/history/KQ001');
  assert.equal((await history()).length, 1);
  await read('KQ001', 0);
  assert.equal((await history())[0].progress, 0);
});

test('what is no article or no progress is refused', async () => {
  const { save, read, saved, history } = await newReader();
  assert.equal((await save('KQ999', true)).code, 'NOT_FOUND');
  assert.equal((await read('KQ999', 10)).code, 'NOT_FOUND');
  assert.equal((await save('kq001', true)).code, 'INVALID_REQUEST');
  for (const progress of [-1, 101, 1.5, '10', undefined])
    assert.equal((await read('KQ001', progress)).code, 'INVALID_REQUEST', String(progress));
  assert.deepEqual([await saved(), await history()], [[], []]);
});

test('what she reads outlives her health data and is part of the export', async () => {
  const { call, save, read } = await newReader();
  await save('KQ001', true);
  await read('KQ014', 30);
  await call('POST /v1/me/health-data/delete', { confirmation: 'DELETE_HEALTH_DATA' });
  const { bookmarks, readingHistory } = (await call('GET /v1/me/data-export')).body;
  assert.deepEqual([bookmarks[0].id, readingHistory[0].id], ['KQ001', 'KQ014']);
  assert.ok(bookmarks[0].title && readingHistory[0].progress === 30);
});
