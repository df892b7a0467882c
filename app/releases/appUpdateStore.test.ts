/*
 * Runs the update store with its own repository and preferences; replaced are the storage, the
 * server address, the app's version, the code updates, the opening of links and `fetch`. A test
 * chooses the server's answer through `reply`, launches a new store, and then looks at its state,
 * at the paths in `asked` and at the links in `mockOpened`. The clock is a fake one that moves
 * when a test advances it.
 */
import type { AppRelease, AppReleaseSnapshot } from 'domain/api/releases';

/**
 * Jest lifts the `jest.mock` calls above the other code and lets their factories use outer
 * variables whose names begin with `mock`. Renaming this or the next one breaks that.
 */
const mockItems = new Map<string, string>();
const mockOpened: string[] = [];

jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => mockItems.get(key) ?? null,
  setItem: async (key: string, value: string) => mockItems.set(key, value),
}));
jest.mock('@/platform/serverAddress', () => ({ serverAddress: 'https://api.test' }));
jest.mock('@/platform/appInfo', () => ({ appInfo: { version: '1.0.0', build: '57' } }));
jest.mock('@/platform/codeUpdates', () => ({}));
jest.mock('@/platform/openLink', () => ({
  openLink: async (link: string) => mockOpened.push(link),
}));

/**
 * The same key stands in the module of the preferences, which does not export it. Both have to
 * change together.
 */
const KEY = 'quorel.app-updates.v1';
const minute = 60_000;
const now = Date.parse('2026-03-21T10:00:00Z');
const release: AppRelease = {
  id: 'r1',
  channel: 'direct',
  version: '1.2.0',
  build: 60,
  minimumBuild: 0,
  rolloutPercent: 100,
  title: 'نسخهٔ تازه',
  notes: 'بهتر شد',
  url: 'https://kelva.app/install',
};

const asked: string[] = [];
/**
 * Undefined means offline: `fetch` throws instead of answering.
 */
let reply: Partial<AppReleaseSnapshot> | undefined;

const offer = (changes: Partial<AppRelease> = {}) => {
  reply = { status: 'optional', release: { ...release, ...changes } };
};

/**
 * Stands for a new start of the app. Resetting the modules gives a store without preferences in
 * memory and with `checkedAt` at 0, while `mockItems` survives like real storage. The `require`
 * has to follow the reset, or the old store would come back.
 */
function launch() {
  jest.resetModules();
  const { useAppUpdate, optionalUpdateVisible }: typeof import('./appUpdateStore') =
    require('./appUpdateStore');
  const store = useAppUpdate.getState;
  return { store, banner: () => optionalUpdateVisible(store()) };
}

beforeEach(() => {
  jest.useFakeTimers({ now });
  mockItems.clear();
  mockItems.set(KEY, JSON.stringify({ cohort: 42 }));
  mockOpened.length = 0;
  asked.length = 0;
  offer();
  global.fetch = (async (address: string) => {
    asked.push(address.replace('https://api.test', ''));
    if (!reply) throw new TypeError('offline');
    // `reply` is spread last, so that a test can replace the time of the decision as well.
    return Response.json({ checkedAt: new Date().toISOString(), ...reply });
  }) as typeof fetch;
});

test('an install asks with the share that it once drew', async () => {
  await launch().store().check();
  expect(asked).toEqual(['/v1/app-release?platform=android&channel=direct&cohort=42&build=57']);

  // A share outside 0 to 9999, one of the wrong type, an empty record and broken JSON each lead to
  // a new draw. It has to be stored as well as sent, or the next launch would draw again.
  for (const stored of ['{"cohort":10000}', '{"cohort":"12"}', 'null', '{x']) {
    mockItems.set(KEY, stored);
    await launch().store().check();
    const { cohort } = JSON.parse(mockItems.get(KEY) ?? '');
    expect(asked.at(-1)).toContain(`&cohort=${cohort}&`);
    expect(cohort).toBeLessThan(10_000);
  }
});

test('checks that meet are one, and only a forced one comes again soon', async () => {
  const { store } = launch();
  // The first two calls overlap and make one request. After 14 minutes a plain check does nothing
  // and a forced one makes the second; 15 minutes after that, the plain one makes the third.
  await Promise.all([store().check(), store().check(true)]);
  jest.advanceTimersByTime(14 * minute);
  await store().check();
  expect(asked).toHaveLength(1);
  await store().check(true);
  jest.advanceTimersByTime(15 * minute);
  await store().check();
  expect(asked).toHaveLength(3);
});

test.each<[string, Partial<AppReleaseSnapshot> | undefined]>([
  ['no answer', undefined],
  ['a verdict that the facts do not bear out', { status: 'required', release }],
  ['a demand to install nothing', { status: 'required', release: null }],
  ['a link to elsewhere', { status: 'optional', release: { ...release, url: 'https://a.test' } }],
  ['another channel', { status: 'current', release: { ...release, channel: 'myket' } }],
  ['no time of the decision', { checkedAt: 'now', status: 'current' }],
])('%s counts as a failed check, which does not hold the launch up', async (_, answer) => {
  const { store } = launch();
  // A good answer comes first, so that the test can tell a snapshot that was cleared from one that
  // never was there.
  await store().check();
  expect(store().snapshot?.status).toBe('optional');
  reply = answer;
  await store().check(true);
  expect(store()).toMatchObject({ snapshot: null, checkedAt: now, busy: false });
  expect(store().error).toBeTruthy();
});

test('a release that was put off comes back after three days, a newer one at once', async () => {
  const { store, banner } = launch();
  await store().check();
  expect(banner()).toBe(true);
  await store().dismiss();
  expect(banner()).toBe(false);
  expect(JSON.parse(mockItems.get(KEY) ?? '')).toMatchObject({ cohort: 42, dismissedId: 'r1' });

  offer({ id: 'r2' });
  await store().check(true);
  expect(banner()).toBe(true);
  // The first release is offered again and stays hidden, because the check of `r2` did not touch
  // the stored dismissal.
  offer();
  await store().check(true);
  expect(banner()).toBe(false);
  // The clock stood still since the dismissal, so this reaches its end exactly, and the end itself
  // already counts as over.
  jest.advanceTimersByTime(3 * 24 * 60 * minute);
  expect(banner()).toBe(true);
});

test('the page of a release opens once, and only while it is still offered', async () => {
  const { store } = launch();
  await store().check();
  // The second call finds `opening` set and returns before any link is opened.
  await Promise.all([store().open(), store().open()]);
  expect(mockOpened).toEqual([release.url]);
  reply = { status: 'current', release: null };
  await store().open();
  expect(mockOpened).toHaveLength(1);
  expect(store()).toMatchObject({ opening: false, openError: null });
});
