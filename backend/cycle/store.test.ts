import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testBackend } from '../testBackend';

test('a forecast that another release made today is made anew', async () => {
  const { pool, signIn } = await testBackend();
  const { call } = await signIn();
  const { body: snapshot } = await call('GET /v1/me/cycle');
  await pool.query("UPDATE cycle_journals SET snapshot_rules = 'earlier', snapshot = 'old'");
  assert.deepEqual((await call('GET /v1/me/cycle')).body, snapshot);
});
