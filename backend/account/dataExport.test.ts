/*
 * Fills two accounts with the same 400 days through the API, exports one of them and compares the
 * result with what was sent. The other account is there so that a read that forgets the user id
 * would show.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { daysFrom } from 'domain/dateKeys';
import { testBackend } from '../testBackend';

test('the export holds every record of hers and of nobody else', async () => {
  const { signIn, pool } = await testBackend();
  const [mina, sara] = [await signIn(), await signIn()];
  const entry = { symptoms: ['سردرد'], note: 'خسته‌ام', waterGlasses: 3, medications: [] };
  // More than one page of the log.
  const dates = daysFrom('2025-04-01', 400);
  for (const { call } of [mina, sara]) {
    const entries = dates.map((date) => ({ ...entry, date, revision: 0 }));
    const reply = await call('PUT /v1/me/daily', { dataClass: 'real', entries });
    assert.equal(reply.status, 200, reply.code);
  }
  await mina.call('PUT /v1/me/help/feedback/log-period', { helpful: true });

  const { status, body } = await mina.call('GET /v1/me/data-export');
  assert.equal(status, 200);
  assert.deepEqual(body.account.identities, [{ provider: 'phone', contact: mina.phone }]);
  assert.equal(body.dailyEntries.length, dates.length);
  // The last item comes from the last page read, so its note shows that the paging reached the end
  // with whole entries.
  assert.equal(body.dailyEntries.at(-1).note, entry.note);
  assert.deepEqual(body.helpFeedback, [{ id: 'log-period', helpful: true, reason: null }]);
  assert.ok(!JSON.stringify(body).includes(sara.phone));

  // The table holds 2 × 400 = 800 rows, so the 400 in the export were picked by account.
  const { rows } = await pool.query('SELECT count(*)::int AS count FROM daily_entries');
  assert.equal(rows[0].count, 2 * dates.length);
});
