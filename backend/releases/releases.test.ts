import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testBackend } from '../testBackend';
import { publishRelease } from './releases';

const { call, signIn, pool, clock } = await testBackend();

test('a required release stops the writes of older builds, and nothing they need to get there', async () => {
  const { call: callSignedIn, phone } = await signIn();
  const identity = (build: number) => ({
    'x-kelva-platform': 'android',
    'x-kelva-distribution': 'direct',
    'x-kelva-build': String(build),
  });
  const theme = { expectedRevision: 1, theme: 'dark' };
  const check = async () =>
    (await call('GET /v1/app-release?platform=android&channel=direct&cohort=0&build=6')).body;
  assert.deepEqual(await check(), {
    checkedAt: clock.now().toISOString(),
    status: 'current',
    release: null,
  });

  const release = {
    channel: 'direct',
    version: '2.0.0',
    build: 7,
    minimumBuild: 7,
    rolloutPercent: 100,
    mandatoryAfter: new Date(clock.now().getTime() + 3_600_000).toISOString(),
    title: 'نسخهٔ تازه',
    notes: 'بهتر از پیش',
    url: 'https://kelva.app/install',
  } as const;
  await publishRelease(pool, release);
  clock.pass(60);
  assert.equal((await check()).status, 'optional');
  clock.pass(3600);
  assert.equal((await check()).status, 'required');
  assert.equal((await check()).release.version, '2.0.0');

  const outdated = await callSignedIn('PUT /v1/me/settings', theme, identity(6));
  assert.deepEqual([outdated.status, outdated.code], [426, 'APP_UPDATE_REQUIRED']);
  assert.equal((await callSignedIn('GET /v1/me', undefined, identity(6))).status, 200);
  assert.equal((await call('POST /v1/auth/otp/request', { phone }, identity(6))).status, 200);
  assert.equal((await callSignedIn('PUT /v1/me/settings', theme, identity(7))).status, 200);
  const phoneToken = { token: 'phone' };
  const forgotten = await callSignedIn('DELETE /v1/me/push/devices', phoneToken, identity(6));
  assert.equal(forgotten.status, 200);
  assert.equal((await callSignedIn('POST /v1/auth/logout', {}, identity(6))).status, 200);
});
