/*
 * Drives the comment and profile routes on one test backend, and plays the moderator by calling
 * `judgeComment` and `listWaiting` on its pool. The tests share the database and the clock, so
 * each signs in new users through `newReader` and keeps to an article of its own; otherwise the
 * lists compared here would hold another test's comments. What one user writes is then read back
 * as herself and as somebody else.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { defaultCommunityProfile } from 'domain/community';
import { testBackend } from '../testBackend';
import { judgeComment, listWaiting } from './moderation';

const backend = await testBackend();
const profile = { ...defaultCommunityProfile, name: 'ماه', glyph: 'moon', color: 3 };

async function newReader(article: string) {
  const { call, phone, session } = await backend.signIn();
  const path = `/v1/me/reading/comments/${article}` as const;
  return {
    call,
    path,
    secrets: [phone, session.userId],
    write: async (body: string, replyToId?: string) => {
      // The route dates a comment by this clock. Moving it on before each one gives comments
      // written in a row different times, so their order is settled.
      backend.clock.pass(1);
      return call(`POST ${path}`, { body, replyToId });
    },
    comments: async () => (await call(`GET ${path}`)).body.comments,
    // Saving replaces the whole profile, so a change is laid over a complete one. It is typed as a
    // plain object to let tests send values that the schema refuses.
    sign: (change: object) => call('PUT /v1/me/community/profile', { ...profile, ...change }),
  };
}

const bodies = (comments: { body: string }[]) => comments.map(({ body }) => body);

test('others see a comment once it is approved, under her chosen name alone', async () => {
  const [mina, sara] = [await newReader('KQ001'), await newReader('KQ001')];
  await mina.sign({});
  const { body: comment } = await mina.write('  چه مطلب خوبی ');
  // The writer gets her own comment back at once, still pending and with the spaces that she typed
  // around it.
  assert.deepEqual(
    [comment.status, comment.body, comment.author],
    ['pending', '  چه مطلب خوبی ', { name: 'ماه', glyph: 'moon', color: 3 }],
  );
  // Until it is approved, a comment is missing from the lists of others and can't be answered by
  // them either: even with its id in hand, Sara is told that there is none.
  assert.deepEqual(await sara.comments(), []);
  assert.equal((await sara.write('من هم همین‌طور', comment.id)).code, 'COMMENT_NOT_FOUND');

  // Approval also copies the name that she has now into `read_name`, so it is this name that was
  // read.
  await judgeComment(backend.pool, comment.id, 'approved');
  const seen = await sara.comments();
  assert.equal(seen[0].author.name, 'ماه');
  // Looks through the whole answer as text, so a phone number or user id would be caught in any
  // field, not just under the author.
  for (const secret of mina.secrets) assert.ok(!JSON.stringify(seen).includes(secret));

  // A new name reaches others only when somebody has read it.
  await mina.sign({ name: '09120000000' });
  // She sees her new name herself, while others get the default one. They don't get the earlier
  // approved name, as the profile no longer holds it.
  assert.equal((await mina.comments())[0].author.name, '09120000000');
  assert.equal((await sara.comments())[0].author.name, defaultCommunityProfile.name);
  // The comment is still approved; it waits again because its author's name now differs from
  // `read_name`.
  const [waiting] = await listWaiting(backend.pool);
  assert.deepEqual([waiting?.id, waiting?.name], [comment.id, '09120000000']);
});

test('answers stand in the thread that they belong to, and go with it', async () => {
  const [mina, sara] = [await newReader('KQ002'), await newReader('KQ002')];
  await sara.sign({ name: 'ستاره' });
  // Approves before the next comment is written, since nobody else can answer one that is pending.
  const approved = async (reply: ReturnType<typeof mina.write>) => {
    const { body } = await reply;
    await judgeComment(backend.pool, body.id, 'approved');
    return body;
  };
  const first = await approved(mina.write('پرسش اول'));
  const answer = await approved(sara.write('جواب', first.id));
  // An answer to an answer stays in the same thread: `parentId` is the comment that began it,
  // `replyToId` the one that was answered. Nobody approves this one, so from here on only Mina can
  // see it.
  const { body: thanks } = await mina.write('ممنون', answer.id);
  assert.deepEqual(
    [thanks.parentId, thanks.replyToId, thanks.replyToName],
    [first.id, answer.id, 'ستاره'],
  );
  // The answer to the first try may have been lost.
  assert.equal((await mina.write('ممنون', answer.id)).body.id, thanks.id);
  assert.deepEqual(bodies(await mina.comments()), ['پرسش اول', 'جواب', 'ممنون']);

  // Rejecting the first comment takes the thread away from Sara, her own approved answer included.
  // Her data export must still hold that answer.
  await judgeComment(backend.pool, first.id, 'rejected');
  assert.deepEqual(await sara.comments(), []);
  const { articleComments, communityProfile } = (await sara.call('GET /v1/me/data-export')).body;
  assert.deepEqual([bodies(articleComments), communityProfile.name], [['جواب'], 'ستاره']);
});

test('what is too long, too much or no persona is refused', async () => {
  const { write, sign, call } = await newReader('KQ003');
  // The first text is three characters long but only one without its spaces, so the spaces don't
  // help it to be long enough.
  for (const text of [' ا ', 'ا'.repeat(1001)])
    assert.equal((await write(text)).code, 'COMMENT_LENGTH');
  for (const name of ['  ', 'ا'.repeat(41)])
    assert.equal((await sign({ name })).code, 'COMMUNITY_NAME_INVALID');
  // These get the general code for a malformed request, whereas a name that is too short or too
  // long has a code of its own.
  for (const change of [{ glyph: 'Moon' }, { color: 7 }, { tags: Array(6).fill('') }])
    assert.equal((await sign(change)).code, 'INVALID_REQUEST', JSON.stringify(change));
  // None of the refused changes left a trace: she still has the default profile.
  assert.deepEqual((await call('GET /v1/me/community/profile')).body, defaultCommunityProfile);

  const replies = [];
  // The two texts refused above don't count towards the ten that are allowed in an hour. So the
  // tenth of these, at index 9, is accepted and the eleventh is not.
  for (let count = 0; count < 11; count += 1) replies.push(await write(`نظر ${count}`));
  assert.deepEqual([replies[9]?.status, replies[10]?.code], [200, 'RATE_LIMITED']);
});

test('the newest hundred come first, each with the thread that it stands in', async () => {
  const mina = await newReader('KQ004');
  const { body: first } = await mina.write('اولین');
  // Written straight into the table, as the route would stop after ten. Row n is dated n
  // milliseconds after the present, which makes row 120 the newest of them.
  await backend.pool.query(
    `INSERT INTO article_comments (article_id, user_id, body, status, created_at)
     SELECT 'KQ004', $1, n, 'approved', $2::timestamptz + n * interval '1 ms' FROM generate_series(1, 120) AS n`,
    [mina.secrets[1], backend.clock.now()],
  );
  await judgeComment(backend.pool, first.id, 'approved');
  await mina.write('جواب', first.id);
  const read = async (before = '') => (await mina.call(`GET ${mina.path}${before}`)).body;
  const newest = await read();
  // There are 122 comments: the first, 120 rows and the answer. The newest hundred are the answer
  // and rows 22 to 120; the first comment is added because the answer stands in its thread, which
  // makes 101.
  assert.deepEqual([newest.comments[0].id, newest.comments.length], [first.id, 101]);
  const older = await read(`?before=${newest.nextBefore}`);
  // Rows 1 to 21 and the first comment, now by its own age, make 22. It is thus on both pages, and
  // 101 + 22 = 123 entries hold 122 different ids.
  assert.deepEqual([older.comments.length, older.nextBefore], [22, null]);
  const ids = [...newest.comments, ...older.comments].map(({ id }) => id);
  assert.equal(new Set(ids).size, 122);
});
