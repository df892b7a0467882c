import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testBackend } from '../testBackend';

const backend = await testBackend();

const ownerOf = async (token: string) => {
  const { rows } = await backend.pool.query('SELECT user_id FROM push_devices WHERE token = $1', [
    token,
  ]);
  return rows[0]?.user_id;
};

test('a phone speaks for whoever signed in on it last, and nobody else can silence it', async () => {
  const [first, second] = [await backend.signIn(), await backend.signIn()];
  const phone = { token: 'phone', platform: 'android' };
  for (const person of [first, second]) {
    assert.equal((await person.call('PUT /v1/me/push/devices', phone)).status, 200);
    assert.equal(await ownerOf('phone'), person.session.userId);
  }
  await first.call('DELETE /v1/me/push/devices', { token: 'phone' });
  assert.equal(await ownerOf('phone'), second.session.userId);
  await second.call('DELETE /v1/me/push/devices', { token: 'phone' });
  assert.equal(await ownerOf('phone'), undefined);
});

test('a sign-out ends the messages to that phone alone, also when it could not say so', async () => {
  const here = await backend.signIn();
  const there = await backend.signIn(here.phone);
  await here.call('PUT /v1/me/push/devices', { token: 'here', platform: 'android' });
  await there.call('PUT /v1/me/push/devices', { token: 'there', platform: 'android' });
  await here.call('POST /v1/auth/logout', {});
  assert.equal(await ownerOf('here'), undefined);
  assert.equal(await ownerOf('there'), there.session.userId);
});

test('a phone has one address, however often it names another', async () => {
  const { call, session } = await backend.signIn();
  const codes = [];
  for (let count = 0; count <= 30; count += 1)
    codes.push(
      (await call('PUT /v1/me/push/devices', { token: `${count}`, platform: 'android' })).code,
    );
  assert.deepEqual(codes.slice(-2), [undefined, 'RATE_LIMITED']);
  const { rows } = await backend.pool.query('SELECT token FROM push_devices WHERE user_id = $1', [
    session.userId,
  ]);
  assert.deepEqual(rows, [{ token: '29' }]);
});
