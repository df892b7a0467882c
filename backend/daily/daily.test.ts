import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDateDays } from 'domain/dateKeys';
import { testBackend } from '../testBackend';

const backend = await testBackend();
const today = '2026-06-10';

const entry = (date: string, revision: number, content = {}) => ({
  date,
  symptoms: [],
  note: '',
  waterGlasses: 0,
  medications: [],
  revision,
  ...content,
});

const entryText = (note: string) => {
  const { date, revision, ...content } = entry(today, 0, { note });
  return JSON.stringify(content);
};

async function newUser() {
  const { call } = await backend.signIn();
  return {
    call,
    read: async (date: string) => (await call(`GET /v1/me/daily/${date}`)).body,
    save: (...entries: unknown[]) => call('PUT /v1/me/daily', { dataClass: 'real', entries }),
  };
}

test('a day comes back as it was saved, letter for letter, and is replaced whole', async () => {
  const { read, save } = await newUser();
  assert.deepEqual(await read(today), { revision: 0 });
  assert.deepEqual(await read('2030-01-01'), { revision: 0 }, 'days ahead can be looked at');

  const given = entry(today, 0, {
    symptoms: ['PMS (ثبت خودم)', 'خستگی\u200cها ', 'آ', 'آ'],
    note: 'خط اول\nخط دوم \u0000 \ud83c "‌"',
    waterGlasses: 8,
    medications: ['آهن'],
    weightKg: 61.5,
    basalTemperatureC: 36.6,
    checkIn: { حال: true, خواب: false },
  });
  assert.deepEqual((await save(given)).body, { items: [{ date: today, revision: 1 }] });
  assert.deepEqual(await read(today), { revision: 1, entry: { ...given, revision: 1 } });

  await save(entry(today, 1, { waterGlasses: 2, weightKg: null }));
  const { entry: stored } = await read(today);
  assert.deepEqual(stored, entry(today, 2, { waterGlasses: 2 }));
});

test('a batch is stored whole or, when one day is stale, not at all', async () => {
  const { read, save } = await newUser();
  await save(entry(today, 0, { note: 'a' }));
  const yesterday = addDateDays(today, -1);
  for (const [stale, fresh] of [
    [entry(today, 0, { note: 'b' }), entry(yesterday, 0)],
    [entry(yesterday, 3, { note: 'b' }), entry(today, 1)],
  ]) {
    assert.equal((await save(fresh, stale)).code, 'REVISION_CONFLICT');
  }
  assert.deepEqual(await read(yesterday), { revision: 0 });
  assert.equal((await read(today)).entry.note, 'a');

  const saved = await save(entry(yesterday, 0, { note: 'c' }), entry(today, 1, { note: 'c' }));
  assert.equal(saved.status, 200);
  assert.equal((await read(today)).revision, 2);
});

test('a phone that missed the reply may send the same again', async () => {
  const { read, save } = await newUser();
  const batch = [
    entry(today, 0, { note: 'a', checkIn: { حال: true, خواب: true } }),
    entry('2026-06-09', 0, { weightKg: 60 }),
  ];
  const first = await save(...batch);
  const again = await save(...batch);
  const byDate = (reply: typeof first) =>
    reply.body.items.toSorted((a: { date: string }, b: { date: string }) =>
      a.date < b.date ? -1 : 1,
    );
  assert.deepEqual(byDate(again), byDate(first));
  assert.equal((await save(batch[0], entry('2026-06-09', 0))).code, 'REVISION_CONFLICT');
  assert.equal((await read(today)).revision, 1);
});

test('what cannot be true is refused and nothing stored', async () => {
  const { call, read, save } = await newUser();
  const good = entry('2026-06-09', 0);
  const bad = [
    entry('2026-06-11', 0),
    entry('2026-02-30', 0),
    entry('0000-01-01', 0),
    entry(today, 0, { waterGlasses: 1.5 }),
    entry(today, 0, { waterGlasses: -1 }),
    entry(today, 0, { weightKg: 0 }),
    entry(today, 0, { weightKg: 1001 }),
    entry(today, 0, { basalTemperatureC: 0 }),
    entry(today, 0, { checkIn: { حال: 'yes' } }),
    entry(today, 0, { symptoms: 'درد' }),
    entry(today, -1),
    good,
  ];
  for (const wrong of bad) {
    assert.equal((await save(good, wrong)).code, 'INVALID_DAILY_ENTRY', JSON.stringify(wrong));
  }
  assert.deepEqual(await read('2026-06-09'), { revision: 0 });
  const test = await call('PUT /v1/me/daily', { dataClass: 'test', entries: [good] });
  assert.equal(test.code, 'INVALID_DATA_CLASS');
  assert.equal((await call('GET /v1/me/daily/2026-2-30')).code, 'INVALID_DATE');
});

test('of fifty writers with one revision exactly one wins', async () => {
  const { read, save } = await newUser();
  const yesterday = '2026-06-09';
  for (const revision of [0, 1]) {
    const replies = await Promise.all(
      Array.from({ length: 50 }, (_, index) => {
        const days = [today, yesterday].map((date) => entry(date, revision, { note: `${index}` }));
        return save(...(index % 2 ? days : days.reverse()));
      }),
    );
    const winners = replies.flatMap(({ status }, index) => (status === 200 ? [`${index}`] : []));
    assert.equal(winners.length, 1);
    assert.ok(replies.every(({ status }) => status === 200 || status === 409));
    assert.equal((await read(today)).entry.note, winners[0]);
  }
});

test('the whole log is read page by page, newest first', async () => {
  const { call, save } = await newUser();
  const days = Array.from({ length: 800 }, (_, index) => addDateDays(today, -index));
  for (const from of [400, 0]) {
    await save(...days.slice(from, from + 400).map((date) => entry(date, 0)));
  }
  const read: string[] = [];
  let next = '';
  do {
    const { body } = await call(`GET /v1/me/daily${next && `?before=${next}`}`);
    read.push(...body.items.map(({ date }: { date: string }) => date));
    next = body.nextBefore;
  } while (next);
  assert.deepEqual(read, days);
});

test('deleted days are gone, and an old phone cannot bring them back', async () => {
  const { call, read, save } = await newUser();
  await save(entry(today, 0, { note: 'old' }));
  await call('POST /v1/me/health-data/delete', { confirmation: 'DELETE_HEALTH_DATA' });
  assert.deepEqual(await read(today), { revision: 0 });
  assert.equal((await save(entry(today, 1, { note: 'old' }))).code, 'REVISION_CONFLICT');
  await save(entry(today, 0, { note: 'new' }));
  assert.equal((await save(entry(today, 1, { note: 'old' }))).code, 'REVISION_CONFLICT');
  assert.equal((await read(today)).entry.note, 'new');
});

test('a day has room for 32,000 characters, and what was longer before stays', async () => {
  const { call, read, save } = await newUser();
  const long = 'ا'.repeat(32_000);
  assert.equal((await save(entry(today, 0, { note: long }))).status, 200);
  const tooLong = [{ note: `${long}ا` }, { checkIn: { [`${long}ا`]: true } }];
  for (const content of tooLong)
    assert.equal((await save(entry(today, 1, content))).code, 'INVALID_DAILY_ENTRY');

  const older = [1, 2, 3].map((ago) => addDateDays(today, -ago));
  const note = 'x'.repeat(600_000);
  await backend.pool.query(
    `INSERT INTO daily_entries (user_id, date, revision, entry)
     SELECT $1, unnest($2::date[]), 1, $3`,
    [(await call('GET /v1/me')).body.profile.userId, older, entryText(note)],
  );
  const day = older[0] as string;
  assert.equal((await save(entry(day, 1, { note, waterGlasses: 3 }))).status, 200);
  assert.equal((await save(entry(day, 2, { note: `${note}x` }))).code, 'INVALID_DAILY_ENTRY');
  assert.equal((await read(day)).entry.waterGlasses, 3);
  const { items, nextBefore } = (await call('GET /v1/me/daily')).body;
  assert.deepEqual([items.length, nextBefore], [3, older[1]], 'a page ends when it is heavy');
  const { dailyEntries } = (await call('GET /v1/me/data-export')).body;
  assert.equal(dailyEntries.length, 4);
});

test('whoever fills year after year with long notes has to stop, but may still log a day', async () => {
  const { call, save } = await newUser();
  await backend.pool.query(
    `WITH long AS (
       SELECT json_build_object('note', string_agg(md5(part::text), '')) AS entry
       FROM generate_series(1, 31250) AS part
     )
     INSERT INTO daily_entries (user_id, date, revision, entry)
     SELECT $1, $2::date - ago, 1, entry FROM long, generate_series(1, 101) AS ago`,
    [(await call('GET /v1/me')).body.profile.userId, today],
  );
  const note = 'x'.repeat(4001);
  assert.equal((await save(entry(today, 0, { note }))).code, 'INVALID_DAILY_ENTRY');
  assert.equal((await save(entry(today, 0, { note: 'x' }))).status, 200);
});
