/*
 * Tests both limits on concurrent requests against a running backend: the one per resource, by
 * locking a table, and the one per person, by requests whose bodies never end.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { connect } from 'node:net';
import { test } from 'node:test';
import { testBackend } from '../testBackend';

test('a locked table stops only those who ask for what is in it, and they are told to come later', async () => {
  const { pool, signIn } = await testBackend();
  // Several people, because one person's requests are held back beyond 8 at once. Six times half
  // the pool is three times its connections.
  const people = await Promise.all(Array.from({ length: 6 }, () => signIn()));
  const { call } = await signIn();
  const locking = await pool.connect();
  // This lock excludes even readers, until the ROLLBACK.
  await locking.query('BEGIN; LOCK TABLE daily_entries');
  const stuck = people.flatMap((person) =>
    Array.from({ length: pool.options.max / 2 }, () => person.call('GET /v1/me/daily')),
  );
  // Sent after them, and answered before.
  const others = await Promise.all([call('GET /v1/me'), call('GET /v1/me/onboarding')]);
  // The string counts as settled at once, so it wins unless a stuck request was answered before.
  const first = await Promise.race([...stuck, 'still waiting']);
  // Makes the queries that wait for the lock fail, which their requests must report as BUSY.
  await locking.query(
    "SELECT pg_cancel_backend(pid) FROM pg_stat_activity WHERE wait_event_type = 'Lock'",
  );
  const refused = await Promise.race(stuck);
  await locking.query('ROLLBACK');
  locking.release();
  await Promise.all(stuck);
  assert.deepEqual(
    others.map(({ status }) => status),
    [200, 200],
  );
  assert.equal(first, 'still waiting');
  assert.deepEqual([refused.status, refused.code], [503, 'BUSY']);
});

test('whoever leaves many requests unfinished waits for herself, and only until she hangs up', async () => {
  const { address, signIn } = await testBackend();
  const [greedy, other] = await Promise.all([signIn(), signIn()]);
  const { hostname, port } = new URL(address);
  // Promises 9 bytes and sends one, so the request stays unfinished. The server's 100 Continue
  // shows that it has read the head.
  const half = [
    'PUT /v1/me/daily HTTP/1.1\r\nhost: x\r\ncontent-type: application/json\r\ncontent-length: 9',
    `expect: 100-continue\r\nauthorization: Bearer ${greedy.session.accessToken}\r\n\r\n{`,
  ].join('\r\n');
  // From now on it is known who she is.
  await greedy.call('GET /v1/me');
  // Of these 30, 8 may run and 22 wait, so her next request has to queue behind them.
  const connections = Array.from({ length: 30 }, () => connect(Number(port), hostname));
  for (const connection of connections) connection.write(half);
  await Promise.all(connections.map((connection) => once(connection, 'data')));
  const own = greedy.call('GET /v1/me');
  const faster = await Promise.race([own, other.call('GET /v1/me')]);
  // Closing gives back the places of the running requests and takes the waiting ones out of the
  // queue.
  for (const connection of connections) connection.destroy();
  assert.notEqual(faster, await own);
  assert.equal((await own).status, 200);
});
