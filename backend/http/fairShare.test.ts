/*
 * Checks that requests stuck on a locked table leave database connections for requests that need
 * other tables.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testBackend } from '../testBackend';

test('a locked table stops only those who ask for what is in it', async () => {
  const { pool, signIn } = await testBackend();
  const { call } = await signIn();
  const locking = await pool.connect();
  await locking.query('BEGIN; LOCK TABLE daily_entries');
  // Three times as many as the pool has connections, so without a limit they would take them all.
  const stuck = Array.from({ length: 3 * pool.options.max }, () => call('GET /v1/me/daily'));
  // Sent after them, and answered before.
  const others = await Promise.all([call('GET /v1/me'), call('GET /v1/me/cycle')]);
  assert.deepEqual(
    others.map(({ status }) => status),
    [200, 200],
  );
  // Any stuck request that already had its answer would win over the string.
  assert.equal(await Promise.race([...stuck, 'still waiting']), 'still waiting');
  await locking.query('ROLLBACK');
  locking.release();
  await Promise.all(stuck);
});
