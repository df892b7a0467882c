/*
 * Fills a database in a temporary DATA_DIR, runs the copy command against a second database, and
 * checks what arrived. The steps build on each other: opening with both settings fails before the
 * copy and works after it, while DATA_DIR alone is refused from then on.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { chmodSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { createSessions } from '../auth/sessions';
import { userOfPhone } from '../auth/users';
import { systemClock } from '../clock';
import { StartError } from '../startError';
import { openDatabase } from './open';
import { testDatabase } from './testDatabase';

test('whoever moves to another database is told to bring the accounts along, and all stay signed in', async (context) => {
  const DATA_DIR = mkdtempSync(join(tmpdir(), 'kelva-copy-'));
  // Run by root, PostgreSQL is another user that has to get in.
  chmodSync(DATA_DIR, 0o755);
  const { pool, url: DATABASE_URL, close } = await testDatabase();
  context.after(async () => {
    await close();
    rmSync(DATA_DIR, { recursive: true });
  });

  const former = await openDatabase({ DATA_DIR });
  const userId = await userOfPhone(former.pool, '+989120000001', new Date());
  const { accessToken } = await createSessions(former.pool, systemClock).begin(former.pool, userId);
  // Holds a backslash before an n, a real tab and a quote. COPY and JSON both escape these, so a
  // slip would turn the first two characters into a line break.
  const note = { note: 'سلام\\n\t"', symptoms: [] };
  await former.pool.query("INSERT INTO daily_entries VALUES ($1, '2026-01-01', 3, $2)", [
    userId,
    note,
  ]);
  await former.close();

  await assert.rejects(openDatabase({ DATA_DIR, DATABASE_URL }), StartError);
  // The module does its work as soon as it is loaded, so it runs in a process of its own.
  const copy = () =>
    execFileSync(process.execPath, ['--import', 'tsx', 'copyDatabase.ts'], {
      cwd: import.meta.dirname,
      env: { ...process.env, DATA_DIR, DATABASE_URL },
      stdio: 'pipe',
    });
  copy();
  const { rows } = await pool.query('SELECT entry FROM daily_entries');
  assert.deepEqual(rows, [{ entry: note }]);
  const sessions = createSessions(pool, systemClock);
  assert.equal((await sessions.check(accessToken)).userId, userId);
  // Writes after the copied rows, once copyTables has moved the identity counters on.
  await sessions.begin(pool, userId);
  await (await openDatabase({ DATA_DIR, DATABASE_URL })).close();
  // Whoever forgets the new setting, or names another database, would work on what is left behind.
  for (const command of [true, false])
    await assert.rejects(openDatabase({ DATA_DIR }, { mayShare: command }), /have moved/);
  // With stdio piped, the error of execFileSync carries what the command wrote to stderr, which
  // the pattern searches.
  assert.throws(copy, /have moved/);
});
