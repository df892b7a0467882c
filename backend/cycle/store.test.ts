import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import { testBackend } from '../testBackend';
import { testDays } from './store';

test('a forecast that another release made today is made anew', async () => {
  const { pool, signIn } = await testBackend();
  const { call } = await signIn();
  const { body: snapshot } = await call('GET /v1/me/cycle');
  await pool.query("UPDATE cycle_journals SET snapshot_rules = 'earlier', snapshot = 'old'");
  assert.deepEqual((await call('GET /v1/me/cycle')).body, snapshot);
});

test('an index finds the days with a pregnancy test', async () => {
  const { pool } = await testBackend();
  const { rows } = await pool.query(`EXPLAIN ${testDays}`, [randomUUID()]);
  assert.match(JSON.stringify(rows), /daily_entries_pregnancy_tests/);
});
