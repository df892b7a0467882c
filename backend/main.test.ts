/*
 * Runs the back end as a child process and judges it from outside: by its replies, its exit code
 * and what it leaves on disk or in the database. The first two tests share one data folder and so
 * one database, which is why each has to end with that database stopped. The last one brings a
 * database of its own and watches rows go from it.
 */
import assert from 'node:assert/strict';
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmodSync, existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { addDateDays } from 'domain/dateKeys';
import { testDatabase } from './db/testDatabase';

const folder = mkdtempSync(join(tmpdir(), 'kelva-main-'));
// Run by root, PostgreSQL is another user that has to get in.
chmodSync(folder, 0o755);
const outbox = join(folder, 'messages');
/**
 * PostgreSQL keeps this file in its data directory while it runs and removes it on an orderly
 * stop, so it shows whether the database is up.
 */
const databaseMark = join(folder, 'database/postmaster.pid');
let running: ChildProcess | undefined;
after(() => {
  running?.kill('SIGKILL');
  rmSync(folder, { recursive: true, force: true });
});

function launch(settings: NodeJS.ProcessEnv = {}) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'main.ts'], {
    cwd: import.meta.dirname,
    env: { ...process.env, PORT: '0', DATA_DIR: folder, SMS_OUTBOX: outbox, ...settings },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  running = child;
  return child;
}

/**
 * Resolves with the first output of the child, which has to be the line that tells the address:
 * with port 0 the system picks the port.
 */
async function start(settings?: NodeJS.ProcessEnv) {
  const child = launch(settings);
  const [line] = await once(child.stdout, 'data');
  const address = /http:\S+/.exec(String(line))?.[0] ?? assert.fail(String(line));
  return { child, address };
}

async function call(address: string, path: string, token = '', body?: object, method = 'POST') {
  const reply = await fetch(address + path, {
    method: body ? method : 'GET',
    headers: {
      authorization: `Bearer ${token}`,
      ...(body && { 'content-type': 'application/json' }),
    },
    body: body && JSON.stringify(body),
  });
  // biome-ignore lint/suspicious/noExplicitAny: the tests assert what they find in it.
  return { status: reply.status, body: (await reply.json()) as any };
}

/**
 * Each `ago` gives another date, so the number of stored items tells how many writes were kept.
 */
const dayBody = (ago: number) => ({
  dataClass: 'real',
  entries: [
    {
      ...{ symptoms: [], note: `${ago}`, waterGlasses: 0, medications: [], revision: 0 },
      date: addDateDays('2026-01-01', -ago),
    },
  ],
});

test('an answered write outlives a kill, and a stop lets running requests end', async () => {
  const phone = '+989121234567';
  const first = await start();
  const challenge = await call(first.address, '/v1/auth/otp/request', '', { phone });
  const { code } = JSON.parse(readFileSync(outbox, 'utf8'));
  const { challengeId } = challenge.body;
  const session = await call(first.address, '/v1/auth/otp/verify', '', {
    phone,
    challengeId,
    code,
  });
  const token = session.body.accessToken;

  let answered = 0;
  // Counts a write only once its answer is here. After the 50th the server is killed, and the next
  // fetch fails with a TypeError; a wrong status would be an AssertionError and fail the test.
  const writing = (async () => {
    for (;;) {
      const { status } = await call(first.address, '/v1/me/daily', token, dayBody(answered), 'PUT');
      assert.equal(status, 200);
      answered += 1;
      if (answered === 50) first.child.kill('SIGKILL');
    }
  })();
  await assert.rejects(writing, TypeError);

  const { child, address } = await start();
  const { body } = await call(address, '/v1/me/daily', token);
  // More than were answered is fine, as a write may be stored without its answer getting out.
  assert.ok(body.items.length >= answered, `${body.items.length} of ${answered}`);

  const text = JSON.stringify(dayBody(300));
  const slow = request(`${address}/v1/me/daily`, {
    method: 'PUT',
    headers: {
      authorization: `Bearer ${token}`,
      'content-type': 'application/json',
      'content-length': Buffer.byteLength(text),
    },
  });
  // The announced length is longer than these 20 characters, so the request stays open until the
  // rest is sent.
  slow.write(text.slice(0, 20));
  await call(address, '/v1/me/daily', token);
  child.kill('SIGTERM');
  // The second signal must change nothing: the handler is still in place, and its promise is
  // already settled.
  child.kill('SIGTERM');
  await assert.rejects(
    (async () => {
      // Ends when a call fails, which shows that the server has stopped taking connections while
      // the slow request is still open.
      for (;;) await call(address, '/v1/app/release', token);
    })(),
  );
  slow.end(text.slice(20));
  const [reply] = await once(slow, 'response');
  assert.equal(reply.statusCode, 200);
  reply.resume();
  // Code 0 and no signal mean that the process ended by itself.
  assert.deepEqual(await once(child, 'exit'), [0, null]);
  assert.ok(!existsSync(databaseMark));
});

test('a stop in the middle of the start leaves no database running', async () => {
  const child = launch();
  // The file appears while the database is still being opened. The signal is already heeded by
  // then, so the start runs on and is followed by the orderly stop.
  while (!existsSync(databaseMark)) await new Promise(setImmediate);
  child.kill('SIGTERM');
  assert.deepEqual(await once(child, 'exit'), [0, null]);
  assert.ok(!existsSync(databaseMark));
});

test('who once asked for a code is forgotten, also when nobody else ever does', async (context) => {
  const { pool, url, close } = await testDatabase();
  context.after(close);
  await pool.query(
    `INSERT INTO code_debts (key, paid_at) VALUES
       ('network 10.0.0.1', now() - interval '1 minute'), ('still owed', now() + interval '1 hour')`,
  );
  // With no sessions stored the clock isn't doubted, so the clearing begins right after the start
  // and not an hour later.
  const { child } = await start({ DATABASE_URL: url, DATA_DIR: join(folder, 'unused') });
  const kept = async () =>
    (await pool.query('SELECT key FROM code_debts')).rows.map(({ key }) => key);
  // The ready line comes before the clearing is done, so this asks again for up to five seconds.
  for (const end = Date.now() + 5000; (await kept()).length > 1 && Date.now() < end; );
  assert.deepEqual(await kept(), ['still owed']);
  child.kill('SIGTERM');
  await once(child, 'exit');
});
