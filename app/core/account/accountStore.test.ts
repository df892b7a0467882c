/*
 * Tests how the account store keeps overlapping reads, writes and sign-outs apart. The mocked
 * getAccount leaves its promise open and queues a function that settles it, so a test can choose
 * when and in which order replies arrive. Before a test, one read is answered, which leaves Mina
 * signed in.
 */
import type { Account } from 'domain/api/account';
import { useAccountStore } from './accountStore';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables whose names
 * begin with "mock".
 */
const mockStored = { session: true };
const mockAnswers: ((name: string | Error) => void)[] = [];

jest.mock('../backend/session', () => ({
  hasApiSession: async () => mockStored.session,
  accountRepository: {
    getAccount: () =>
      new Promise((give, refuse) => {
        mockAnswers.push((name) =>
          name instanceof Error ? refuse(name) : give({ profile: { displayName: name } }),
        );
      }),
    getConfiguration: async () => ({ healthDataMode: 'real' }),
    // The configuration says "real", so load does wait for these answers; this code is the one
    // refusal that it treats as no record.
    getOnboarding: async () => {
      throw new Error('HEALTH_DATA_DISABLED');
    },
  },
}));

const store = () => useAccountStore.getState();
const name = () => store().account?.profile.displayName;
/**
 * setImmediate fires after the pending promise callbacks, which lets the store run on to its next
 * open question.
 */
const settle = () => new Promise(setImmediate);

/** Answers the oldest question for the account that is still open. */
async function answer(reply: string | Error) {
  // load checks for a session before it asks for the account, so the question is queued only after
  // this wait.
  await settle();
  mockAnswers.shift()?.(reply);
  await settle();
}

beforeEach(async () => {
  mockStored.session = true;
  mockAnswers.length = 0;
  store().clear();
  // Not awaited, because it can't end before the answer below is given.
  store().load();
  await answer('Mina');
});

test('a server without answers about health still gives the account', () => {
  expect(store()).toMatchObject({
    status: 'success',
    healthAvailable: true,
    onboarding: undefined,
  });
  expect(name()).toBe('Mina');
});

test('of two reads only the newer one counts, in whichever order they end', async () => {
  store().load();
  await settle();
  store().load();
  await settle();
  // The waits above let both reads queue their questions in order, so the first entry belongs to
  // the older read.
  const [older, newer] = mockAnswers.splice(0);
  newer?.('newer');
  await settle();
  older?.('older');
  await settle();
  expect(name()).toBe('newer');
});

test('one change at a time, and an older read does not undo it', async () => {
  store().load();
  await settle();
  let finish = (_saved: string) => {};
  const change = jest.fn((_repository, _account: Account) => {
    return new Promise<string>((resolve) => {
      finish = resolve;
    });
  });
  const written = store().write(change);
  await expect(store().write(change)).rejects.toThrow('WRITE_IN_PROGRESS');
  expect(change).toHaveBeenCalledTimes(1);
  // Answers the read begun before the change. write has raised the read number since, so the reply
  // is dropped.
  await answer('from before');
  expect(name()).toBe('Mina');
  finish('saved');
  // Answers the fresh read that write makes once the change is done; written resolves after it.
  await answer('Sara');
  expect(await written).toBe('saved');
  expect(store()).toMatchObject({ busy: false, status: 'success' });
  expect(name()).toBe('Sara');
});

test('a failed change keeps the account and says why', async () => {
  const refused = store().write(() => Promise.reject(new Error('PHONE_ALREADY_IN_USE')));
  await expect(refused).rejects.toThrow('PHONE_ALREADY_IN_USE');
  expect(store()).toMatchObject({ busy: false, error: expect.stringContaining('حساب دیگری') });
  expect(name()).toBe('Mina');
});

test('nothing of her comes back after she has signed out', async () => {
  let finish = () => {};
  const written = store().write(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
  // write calls the change before its first await, so finish is already the real resolver by now.
  store().clear();
  finish();
  await expect(written).rejects.toThrow('AUTH_CANCELLED');
  await expect(store().write(async () => {})).rejects.toThrow('AUTH_NOT_CONNECTED');

  store().load();
  await settle();
  // Raises the read number, so the reply that follows belongs to an overtaken read.
  store().clear();
  await answer('Mina');
  expect(store()).toMatchObject({
    connected: false,
    account: undefined,
    status: 'idle',
    busy: false,
  });
});

test('without a stored session there is no account', async () => {
  mockStored.session = false;
  // Can be awaited directly: without a session, load clears the store and never asks for the
  // account.
  await store().load();
  expect(store()).toMatchObject({ connected: false, account: undefined });
});
