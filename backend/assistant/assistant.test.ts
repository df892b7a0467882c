import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { test } from 'node:test';
import type { AssistantThread } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';
import { journeyPrompt } from 'domain/assistant/journeys';
import { topicById } from 'domain/assistant/topics';
import { tehranDateKey } from 'domain/dateKeys';
import { pregnancyPositive } from 'domain/labels';
import { createServer } from '../server';
import { readSettings } from '../settings';
import { testBackend } from '../testBackend';
import { openCipher } from './lostKey';

const backend = await testBackend();
const day = 24 * 3600;

const settings = {
  consentVersion: assistantConsentVersion,
  personalized: false,
  externalProcessing: false,
  allowedProviders: [],
  responseStyle: 'short',
  historyEnabled: true,
};

/** Somebody new who has agreed to the terms. */
async function enter() {
  const { call } = await backend.signIn();
  const run = (kind: string, fields: object = {}) =>
    call('POST /v1/me/assistant/commands', { kind, ...fields });
  await run('settings', { settings });
  return {
    call,
    run,
    inbox: async () => (await call('GET /v1/me/assistant')).body,
    async start(id: string, topic = 'general'): Promise<AssistantThread> {
      return (await run('create', { id, topic, entry: 'messages' })).body.thread;
    },
  };
}

test('a conversation is kept as it went, and a repeated message adds nothing', async () => {
  const { call, run, start, inbox } = await enter();
  await start('t1', 'cycle');
  const message = { threadId: 't1', id: 'm1', text: ` ${journeyPrompt('pms')} ` };
  const sent = await run('send', { ...message, expectedRevision: 0 });
  const { thread } = sent.body;
  assert.equal(thread.title, 'روزهای پیش از پریود');
  assert.deepEqual(
    thread.messages.map(({ role, text }: { role: string; text: string }) => [role, text]),
    [
      ['user', journeyPrompt('pms')],
      ['assistant', thread.messages[1].text],
    ],
  );
  assert.equal(thread.messages[1].journey.startedAt, thread.messages[0].createdAt);

  backend.clock.pass(60);
  assert.deepEqual((await run('send', { ...message, expectedRevision: 0 })).body, sent.body);
  const other = { ...message, text: 'متن دیگر', expectedRevision: 1 };
  assert.equal((await run('send', other)).code, 'IDEMPOTENCY_CONFLICT');
  assert.deepEqual((await call('GET /v1/me/assistant/threads/t1')).body, thread);
  const [summary] = (await inbox()).threads;
  assert.deepEqual([summary.messageCount, summary.journey.id], [2, 'pms']);
});

test('of two phones that write at once, one is told to read again', async () => {
  const { run, start } = await enter();
  await start('t1');
  const replies = await Promise.all(
    ['m1', 'm2'].map((id) =>
      run('send', { threadId: 't1', id, text: 'سلام', expectedRevision: 0 }),
    ),
  );
  assert.deepEqual(replies.map(({ code }) => code).sort(), ['REVISION_CONFLICT', undefined]);
  const kept = replies.find(({ status }) => status === 200)?.body.thread;
  assert.equal(kept.messages.length, 2);
});

test('settings are taken again from a phone that missed the reply, but not others over them', async () => {
  const { run, inbox } = await enter();
  const { revision: expectedRevision } = await inbox();
  const changed = { settings: { ...settings, historyEnabled: false }, expectedRevision };
  for (const time of ['first', 'again'])
    assert.equal((await run('settings', changed)).status, 200, time);
  assert.equal((await run('settings', { settings, expectedRevision })).code, 'REVISION_CONFLICT');
});

test('nobody reaches the conversation of another', async () => {
  const her = await enter();
  await her.start('t1');
  await her.run('send', { threadId: 't1', id: 'm1', text: 'راز من', expectedRevision: 0 });
  const { call, run, start, inbox } = await enter();
  const missing = 'ASSISTANT_THREAD_NOT_FOUND';
  assert.equal((await call('GET /v1/me/assistant/threads/t1')).code, missing);
  const message = { threadId: 't1', id: 'm1', text: 'راز من', expectedRevision: 1 };
  assert.equal((await run('send', message)).code, missing);
  await run('delete_thread', { threadId: 't1' });
  // Even under the same id the two stay apart.
  assert.deepEqual((await start('t1')).messages, []);
  assert.equal((await inbox()).threads[0].preview, topicById('general').description);
  assert.equal((await her.inbox()).threads[0].messageCount, 2);
});

test('what she said is read with the key alone, and only as hers', async () => {
  const people = [await enter(), await enter()];
  for (const { start, run } of people) {
    await start('t1');
    await run('memory', { id: 'x', text: 'راز من' });
  }
  const read = () => people[0]?.call('GET /v1/me/assistant/threads/t1');
  await backend.pool.query(
    `UPDATE assistant_threads AS held SET thread = other.thread
     FROM assistant_threads AS other WHERE other.id = held.id AND other.user_id <> held.user_id`,
  );
  assert.equal((await read())?.status, 500);

  // What was written before anything was encrypted.
  const old = { id: 't1', title: 'چرخه من' };
  await backend.pool.query('UPDATE assistant_threads SET thread = $1', [
    Buffer.from(JSON.stringify(old)),
  ]);
  assert.deepEqual((await read())?.body, old);
});

test('a lost key closes the assistant and nothing else, until what it kept is let go', async () => {
  const { pool, clock, signIn } = await testBackend();
  const ASSISTANT_KEY = 'cd'.repeat(32);
  const other = readSettings({ ASSISTANT_KEY });
  const { session, call } = await signIn();
  const send = (kind: string, fields: object) =>
    call('POST /v1/me/assistant/commands', { kind, ...fields });
  /** How a back end with another key answers. */
  async function ask(path: string) {
    const cipher = await openCipher(pool, other);
    const server = createServer({ pool, clock, cipher, settings: other, sendCode: undefined });
    const address = await server.listen({ port: 0 });
    const headers = { authorization: `Bearer ${session.accessToken}` };
    const reply = await fetch(address + path, { headers });
    await reply.text();
    await server.close();
    return reply.status;
  }
  const forget = (...word: string[]) =>
    execFileSync(process.execPath, ['--import', 'tsx', 'forgetConversations.ts', ...word], {
      cwd: import.meta.dirname,
      env: { ...process.env, ASSISTANT_KEY, DATABASE_URL: pool.options.connectionString },
      encoding: 'utf8',
    });

  await send('settings', { settings });
  await send('memory', { id: 'x', text: 'راز من' });
  for (const _ of ['memories alone', 'a conversation, too']) {
    assert.equal(await ask('/v1/me/assistant'), 503);
    assert.equal(await ask('/v1/me/data-export'), 200);
    await send('create', { id: 't1', topic: 'general', entry: 'messages' });
  }
  assert.match(forget(), /1 conversations.* 1 people/);
  assert.equal(await ask('/v1/me/assistant'), 503);
  forget('delete');
  assert.equal(await ask('/v1/me/assistant'), 200);
});

test('what breaks a rule is refused by name and changes nothing', async () => {
  const { run, start, inbox } = await enter();
  await start('t1');
  const threadId = 't1';
  const { body } = await run('send', { threadId, id: 'm1', text: 'سلام', expectedRevision: 0 });
  const now = backend.clock.now().toISOString();
  const reply = { threadId, messageId: body.thread.messages[1].id };
  const send = { threadId, id: 'm2', text: 'پرسش', expectedRevision: 1 };
  const thread = { threadId, expectedRevision: 1 };
  const cases: [string, object, string][] = [
    ['send', { ...send, text: '  ' }, 'INVALID_MESSAGE'],
    ['send', { ...send, text: `${'ا'.repeat(2000)} ` }, 'INVALID_MESSAGE'],
    ['send', { ...send, expectedRevision: undefined }, 'REVISION_CONFLICT'],
    ['thread', { threadId, expectedRevision: 0, pinned: true }, 'REVISION_CONFLICT'],
    ['thread', { ...thread, pinned: true, title: ' ' }, 'INVALID_TITLE'],
    ['thread', { ...thread, title: 'نام نو', followUpAt: now }, 'INVALID_FOLLOWUP'],
    ['thread', { ...thread, followUpAt: 'فردا' }, 'INVALID_FOLLOWUP'],
    ['feedback', { threadId, messageId: 'm1', feedback: 'helpful' }, 'ASSISTANT_MESSAGE_NOT_FOUND'],
    ['save_document', { ...reply, actionId: 'x', text: 'متن' }, 'ASSISTANT_ACTION_NOT_FOUND'],
    ['settings', { settings: { ...settings, consentVersion: '' } }, 'ASSISTANT_CONSENT_REQUIRED'],
    ['clear', { expectedRevision: 0 }, 'REVISION_CONFLICT'],
    ['memory', { id: 'x', text: 'ا'.repeat(301) }, 'INVALID_MEMORY'],
  ];
  const before = await inbox();
  for (const [kind, fields, code] of cases)
    assert.equal((await run(kind, fields)).code, code, JSON.stringify([kind, fields]).slice(0, 99));
  assert.deepEqual(await inbox(), before);

  await run('settings', { settings: { ...settings, consentVersion: null } });
  assert.equal((await run('send', send)).code, 'ASSISTANT_CONSENT_REQUIRED');
  assert.equal((await start('t1')).id, 't1');
  await run('settings', { settings: { ...settings, historyEnabled: false } });
  const create = { id: 't2', topic: 'sleep', entry: 'today' };
  assert.equal((await run('create', create)).code, 'ASSISTANT_HISTORY_DISABLED');
});

test('a saved note and a pin stay with their conversation', async () => {
  const { run, start, inbox } = await enter();
  await start('t1', 'visit');
  const threadId = 't1';
  for (const [index, text] of ['سردرد دارم', 'خلاصه کن'].entries())
    await run('send', { threadId, id: `m${index}`, text, expectedRevision: index });
  const change = { threadId, expectedRevision: 2, pinned: true };
  const { messages } = (await run('thread', change)).body.thread;
  const [action] = messages[3].actions;
  const note = { threadId, messageId: messages[3].id, actionId: action.id };
  const saved = await run('save_document', { ...note, text: ` ${action.text}\nو خواب ` });
  assert.equal(saved.body.thread.document, `${action.text}\nو خواب`);
  assert.equal(saved.body.thread.messages[3].actions[0].completed, true);

  backend.clock.pass(60);
  await start('t2');
  const { threads } = await inbox();
  assert.deepEqual(
    threads.map(({ id, hasDocument }: { id: string; hasDocument: boolean }) => [id, hasDocument]),
    [
      ['t1', true],
      ['t2', false],
    ],
  );
});

test('forty conversations are enough, also when they begin at once', async () => {
  const { start, run, inbox } = await enter();
  await Promise.all(Array.from({ length: 42 }, (_, index) => start(`t${index}`)));
  const { threads, revision } = await inbox();
  assert.deepEqual([threads.length, revision], [40, 41]);
  const create = { id: 'one more', topic: 'app', entry: 'messages' };
  assert.equal((await run('create', create)).code, 'ASSISTANT_THREAD_LIMIT');
});

test('a conversation ends 90 days after its last change', async () => {
  const { call, run, start, inbox } = await enter();
  await start('t1');
  await run('send', { threadId: 't1', id: 'm1', text: 'حال من', expectedRevision: 0 });
  backend.clock.pass(90 * day);
  assert.equal((await inbox()).threads.length, 1);
  backend.clock.pass(0.001);
  assert.equal((await inbox()).threads.length, 0);
  assert.deepEqual((await call('GET /v1/me/data-export')).body.assistant.conversations, []);
  assert.deepEqual((await start('t1')).messages, []);
});

test('a temporary conversation is answered and kept nowhere', async () => {
  const { call, inbox } = await enter();
  const said = [journeyPrompt('cycle-review'), '30 روز اخیر'];
  const messages = said.map((text) => ({ role: 'user', text }));
  const before = await inbox();
  const reply = await call('POST /v1/me/assistant/temporary', { topic: 'cycle', messages });
  assert.equal(reply.body.journey.step, 2);
  const silent = [...messages, { role: 'assistant', text: 'متن' }];
  const refused = await call('POST /v1/me/assistant/temporary', { topic: 'app', messages: silent });
  assert.equal(refused.code, 'INVALID_MESSAGE');
  assert.deepEqual(await inbox(), before);

  const { call: callUnasked } = await backend.signIn();
  const unasked = await callUnasked('POST /v1/me/assistant/temporary', { topic: 'app', messages });
  assert.equal(unasked.code, 'ASSISTANT_CONSENT_REQUIRED');
});

test('after a positive test bleeding is a matter for the maternity ward', async () => {
  const { call } = await enter();
  const ask = async () => {
    const messages = [{ role: 'user', text: 'خون می‌بینم' }];
    const reply = await call('POST /v1/me/assistant/temporary', { topic: 'general', messages });
    return reply.body.text.includes('همین حالا به زایشگاه برو');
  };
  assert.equal(await ask(), false);
  const day = { symptoms: [pregnancyPositive], note: '', waterGlasses: 0, medications: [] };
  const date = tehranDateKey(backend.clock.now());
  const entries = [{ ...day, date, revision: 0 }];
  assert.equal((await call('PUT /v1/me/daily', { dataClass: 'real', entries })).status, 200);
  assert.equal(await ask(), true);
});

test('her conversations are in the export, and go with her health data', async () => {
  const { call, run, start, inbox } = await enter();
  await start('t1');
  await run('send', { threadId: 't1', id: 'm1', text: 'حال من', expectedRevision: 0 });
  await run('memory', { id: 'x', text: 'شب‌ها بد می‌خوابم' });
  const { assistant } = (await call('GET /v1/me/data-export')).body;
  assert.equal(assistant.conversations[0].messages[0].text, 'حال من');
  const { revision } = await inbox();
  await call('POST /v1/me/health-data/delete', { confirmation: 'DELETE_HEALTH_DATA' });
  const left = await inbox();
  assert.deepEqual([left.threads, left.memories], [[], []]);
  assert.equal(left.revision, revision + 1);
});
