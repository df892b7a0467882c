import type { Account, OnboardingRecord } from 'domain/api/account';
import type { ApiSession } from 'domain/api/auth';
import { tehranDateKey } from 'domain/dateKeys';
import { primaryGoalFor } from '../answers/goals';
import { answerLabels } from '../answers/labels';

const mockItems = new Map<string, string>();

jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => mockItems.get(key) ?? null,
  setItem: async (key: string, value: string) => mockItems.set(key, value),
  deleteItem: async (key: string) => mockItems.delete(key),
}));
jest.mock('@/platform/randomId', () => ({ randomId: () => crypto.randomUUID() }));
jest.mock('@/platform/serverAddress', () => ({ serverAddress: 'https://api.test' }));
jest.mock('@/platform/appInfo', () => ({ appInfo: {} }));
jest.mock('@/platform/codeUpdates', () => ({}));
jest.mock('@/platform/openLink', () => ({}));
jest.mock('@/platform/googleSignIn', () => ({}));

const session: ApiSession = {
  tokenType: 'Bearer',
  accessToken: 'a'.repeat(43),
  refreshToken: 'r'.repeat(43),
  userId: 'mina',
  expiresAt: new Date(Date.now() + 900_000).toISOString(),
  refreshExpiresAt: new Date(Date.now() + 9_000_000).toISOString(),
};
const context: Account['context'] = {
  id: 'c1',
  revision: 3,
  mode: 'cycle',
  lifeStage: 'natural',
  hormonalMethod: 'none',
  pregnancyDating: null,
  lastMenstrualPeriod: null,
  pregnancyExit: null,
  effectiveFrom: '2026-01-01',
};

/** The back end as far as these stores use it: what it holds, what it was sent, what it refuses. */
const server = {
  account: {} as Account,
  record: {} as OnboardingRecord,
  writes: [] as [path: string, body: Record<string, unknown>][],
  refusals: {} as Record<string, string>,
};

function reply(path: string) {
  if (path === '/auth/otp/verify')
    return { ...session, userId: server.account.profile.userId, deviceKey: 'known here' };
  if (path === '/config') return { healthDataMode: 'real' };
  if (path === '/me') return server.account;
  return server.record;
}

async function answer(address: string, { method, body }: RequestInit) {
  const path = address.replace('https://api.test/v1', '');
  const refusal = server.refusals[path];
  if (refusal === 'offline') throw new TypeError('offline');
  if (refusal) return Response.json({ error: { code: refusal } }, { status: 409 });
  if (method !== 'GET') {
    server.writes.push([path, JSON.parse(String(body))]);
    server.record = { ...server.record, revision: server.record.revision + 1 };
  }
  return Response.json(reply(path));
}

/** The stores as a launch finds them. */
function launch() {
  jest.resetModules();
  const { useAppStore }: typeof import('./appStore') = require('./appStore');
  const { useAccountStore }: typeof import('./accountStore') = require('./accountStore');
  const forgetting: typeof import('./forgetting') = require('./forgetting');
  return { app: useAppStore.getState, account: useAccountStore.getState, ...forgetting };
}

async function launchSignedIn() {
  const stores = launch();
  await stores.app().hydrate();
  return stores;
}

beforeEach(() => {
  global.fetch = answer as typeof fetch;
  mockItems.clear();
  mockItems.set('quorel.session', JSON.stringify(session));
  server.account = {
    phase: 'authenticated',
    usage: 'self',
    profile: { userId: 'mina', displayName: '', revision: 1 },
    identities: [],
    settings: { revision: 1 },
    context,
  };
  server.record = {
    revision: 7,
    step: 'complete',
    answers: { goals: ['track_cycle', 'weight'], cycleLength: 28 },
    completedAt: '2026-01-01T00:00:00Z',
    savedExperiences: {},
  };
  server.writes = [];
  server.refusals = {};
});

test('a launch finds her where she left off', async () => {
  const { app } = await launchSignedIn();
  expect(app()).toMatchObject({
    phase: 'authenticated',
    experience: 'cycle',
    profileAnswers: { 'cycle-length.0': ['28'] },
  });
});

test('a launch without a connection changes nothing, so that it can be tried again', async () => {
  const { app } = launch();
  server.refusals['/me'] = 'offline';
  await expect(app().hydrate()).rejects.toThrow('NETWORK_ERROR');
  expect(app().phase).toBe('boot');
  delete server.refusals['/me'];
  await app().hydrate();
  expect(app().phase).toBe('authenticated');
});

test('a damaged session does not keep the app from starting', async () => {
  mockItems.set('quorel.session', '{"tokenType":"Bearer"');
  const { app } = await launchSignedIn();
  expect(app().phase).toBe('unauthenticated');
  expect(mockItems.has('quorel.session')).toBe(false);
});

test.each([
  ['ttc', 'ttc'],
  ['perimenopause', 'cycle'],
  ['anything', 'cycle'],
])('signed out with the mode %s chosen, the app shows %s', async (choice, experience) => {
  mockItems.delete('quorel.session');
  mockItems.set('quorel.experience', choice);
  const { app } = await launchSignedIn();
  expect(app()).toMatchObject({ phase: 'unauthenticated', experience });
});

test('a pregnancy is dated by the context, not by older answers', async () => {
  const pregnancyDating = { method: 'due_date' as const, date: '2026-09-01' };
  server.account.context = { ...context, mode: 'pregnancy', pregnancyDating };
  server.record.answers = { pregnancyDating: { method: 'lmp', date: '2025-11-01' } };
  const { app } = await launchSignedIn();
  expect(app().profileAnswers['pregnancy-dating.0']).toEqual([JSON.stringify(pregnancyDating)]);
});

test('a mode that this build does not offer is hers all the same', async () => {
  server.account.context = { ...context, mode: 'perimenopause' };
  const { app } = await launchSignedIn();
  expect(app().experience).toBe('cycle');
  await new Promise(setImmediate);
  expect(server.writes).toEqual([]);
  await app().saveProfileAnswers({ 'body.0': ['170'] });
  expect(server.writes[0]).toMatchObject([
    '/me/onboarding',
    { context: { mode: 'perimenopause', lifeStage: 'perimenopause' } },
  ]);
});

test('a setup that was begun before a newer save is refused unsent', async () => {
  const { app } = await launchSignedIn();
  const stale = { onboardingRevision: 6, contextRevision: 3 };
  await expect(app().saveExperienceSetup('ttc', {}, stale)).rejects.toThrow('REVISION_CONFLICT');
  expect(server.writes).toEqual([]);
  expect(app().experience).toBe('cycle');
});

test('a mode holds from the day it was taken up', async () => {
  const { app, forgetAlso } = await launchSignedIn();
  const reread = jest.fn();
  forgetAlso({ answersSaved: reread });
  await app().saveExperienceSetup('cycle', {});
  await app().saveExperienceSetup('ttc', { 'goals.0': [primaryGoalFor('cycle')] });
  expect(server.writes).toMatchObject([
    ['/me/onboarding', { expectedRevision: 7, context: { effectiveFrom: '2026-01-01' } }],
    [
      '/me/onboarding',
      {
        expectedRevision: 8,
        answers: { goals: ['conceive'] },
        context: { mode: 'ttc', expectedRevision: 3, effectiveFrom: tehranDateKey() },
      },
    ],
  ]);
  expect(app().experience).toBe('ttc');
  expect(reread).toHaveBeenCalledTimes(2);
});

test('a hormonal method holds from the day on which she names it', async () => {
  const { app } = await launchSignedIn();
  await app().saveProfileAnswers({ 'contraception.0': [answerLabels.contraception.combined] });
  expect(server.writes[0]).toMatchObject([
    '/me/onboarding',
    { context: { lifeStage: 'hormonal', effectiveFrom: tehranDateKey() } },
  ]);
});

test('a later change of the health profile leaves onboarding complete', async () => {
  const { app } = await launchSignedIn();
  await app().saveProfileAnswers({ 'cycle-length.0': ['30'] });
  expect(server.writes).toMatchObject([
    [
      '/me/onboarding',
      { step: 'complete', answers: { cycleLength: 30, goals: ['track_cycle', 'weight'] } },
    ],
    ['/me/onboarding/complete', { expectedRevision: 8 }],
  ]);
});

test('a change of the health profile leaves alone what another phone has saved since', async () => {
  const { app, account } = await launchSignedIn();
  server.record = { ...server.record, revision: 9, answers: { cycleLength: 31 } };
  await account().load();
  await app().saveProfileAnswers({ 'body.0': ['170'] });
  expect(server.writes[0]).toMatchObject(['/me/onboarding', { answers: { cycleLength: 31 } }]);

  server.writes = [];
  server.account.context = { ...context, revision: 4, mode: 'pregnancy' };
  await account().load();
  await expect(app().saveProfileAnswers({})).rejects.toThrow('REVISION_CONFLICT');
  expect(server.writes).toEqual([]);
});

test('a birth is put right to a loss together with what she said of the newborn, or not at all', async () => {
  const pregnancyExit = { reason: 'birth', date: '2026-01-01' } as const;
  server.account.context = { ...context, lifeStage: 'breastfeeding', pregnancyExit };
  server.record.answers = { postpartumStatus: 'breastfeeding' };
  const { app } = await launchSignedIn();
  const loss = { ...pregnancyExit, reason: 'ended' } as const;
  server.refusals['/me/onboarding'] = 'offline';
  await expect(app().correctPregnancyEnd(loss)).rejects.toThrow();
  expect(server.writes).toEqual([]);
});

test('a refused change of mode is taken back', async () => {
  const { app } = await launchSignedIn();
  server.refusals['/me/context'] = 'REVISION_CONFLICT';
  expect(await app().setExperience('ttc')).toBe(false);
  expect(app()).toMatchObject({ experience: 'cycle', experienceStatus: 'error' });
  delete server.refusals['/me/context'];
  expect(await app().setExperience('ttc')).toBe(true);
  expect(app()).toMatchObject({ experience: 'ttc', experienceStatus: 'idle' });
  expect(app().profileAnswers['goals.0']?.[0]).toBe(primaryGoalFor('ttc'));
});

test('a sign-out forgets all that is hers, even when a part of it fails', async () => {
  const { app, account, forgetAlso } = await launchSignedIn();
  const forgotten = jest.fn();
  forgetAlso({ signedOut: () => Promise.reject(new Error('storage')) }, { signedOut: forgotten });
  const takenBack = jest.fn(async () => {});
  const { onBeforeLogout }: typeof import('../backend/session') = require('../backend/session');
  onBeforeLogout(async () => {}, takenBack);
  mockItems.set('quorel.experience', 'ttc');
  mockItems.set('quorel.theme', 'dark');

  server.refusals['/auth/logout'] = 'offline';
  await expect(app().logout()).rejects.toThrow('NETWORK_ERROR');
  expect(forgotten).not.toHaveBeenCalled();
  expect(app().phase).toBe('authenticated');
  expect(takenBack).toHaveBeenCalledTimes(1);

  delete server.refusals['/auth/logout'];
  await app().logout();
  expect(forgotten).toHaveBeenCalledTimes(1);
  expect(takenBack).toHaveBeenCalledTimes(1);
  expect([...mockItems.keys()]).toEqual(['quorel.theme']);
  expect(app()).toMatchObject({ phase: 'unauthenticated', profileAnswers: {} });
  expect(account()).toMatchObject({ connected: false, account: undefined });
});

test('what a sign-in that ran out left on the phone waits for her alone', async () => {
  mockItems.clear();
  const { app, forgetAlso } = await launchSignedIn();
  const { authRepository }: typeof import('../backend/session') = require('../backend/session');
  const forgotten = jest.fn();
  forgetAlso({ signedOut: forgotten });
  const enter = async (userId: string) => {
    mockItems.delete('quorel.session');
    server.account.profile.userId = userId;
    await authRepository.requestOtp('+989121234567');
    await app().verifyOtp('+989121234567', '1234');
  };
  await enter('mina');
  const { socialProfile } = app();
  app().setSocialProfile({ name: 'مینا' });
  mockItems.delete('quorel.session');
  await app().hydrate();
  expect(app()).toMatchObject({ phase: 'unauthenticated', isAwaited: true, socialProfile });
  await enter('mina');
  expect(app().isAwaited).toBe(false);
  expect(forgotten).not.toHaveBeenCalled();
  await enter('sara');
  expect(forgotten).toHaveBeenCalledTimes(1);
  await enter('sara');
  expect(forgotten).toHaveBeenCalledTimes(1);
});

test('the back end knows the phone again after a sign-out', async () => {
  mockItems.clear();
  const { app } = await launchSignedIn();
  const { authRepository }: typeof import('../backend/session') = require('../backend/session');
  const phone = '+989121234567';
  await authRepository.requestOtp(phone);
  await app().verifyOtp(phone, '1234');
  await app().logout();
  server.writes = [];
  await authRepository.requestOtp(phone);
  expect(server.writes).toMatchObject([['/auth/otp/request', { phone, deviceKey: 'known here' }]]);
});

test('a sign-out waits three seconds at most for what wants to be done before it', async () => {
  const { app } = await launchSignedIn();
  const { onBeforeLogout }: typeof import('../backend/session') = require('../backend/session');
  onBeforeLogout(() => new Promise(() => {}));
  jest.useFakeTimers();
  const left = app().logout();
  await jest.advanceTimersByTimeAsync(2999);
  expect(server.writes).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  jest.useRealTimers();
  await left;
  expect(server.writes).toMatchObject([['/auth/logout', {}]]);
});

test('deleted answers cannot be sent back by the next save', async () => {
  const { app, account } = await launchSignedIn();
  server.refusals['/config'] = 'offline';
  await app().resetHealthData();
  expect(app()).toMatchObject({ phase: 'needsOnboarding', profileAnswers: {} });
  expect(account().onboarding).toMatchObject({ revision: 7, answers: {} });
});

test('a deletion is done when the account says so, even if its reply got lost', async () => {
  const { app } = await launchSignedIn();
  server.refusals['/me/health-data/delete'] = 'offline';
  await expect(app().resetHealthData()).rejects.toThrow('NETWORK_ERROR');
  expect(app().phase).toBe('authenticated');
  server.account.phase = 'needsOnboarding';
  await app().resetHealthData();
  expect(app()).toMatchObject({ phase: 'needsOnboarding', profileAnswers: {} });
});
