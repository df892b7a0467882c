/*
 * Tests the shared repository across changes of user, with the session and its requests mocked.
 * The first user's journal has revision 9 and the other's 1, so a revision tells whose data came
 * back. Writes to episodes are refused, to show what follows a conflict.
 */
import type { Account } from 'domain/api/account';
import { tehranDateKey } from 'domain/dateKeys';
import { useAccountStore } from '@/core/account/accountStore';
import { cycleJournalRepository, resetCycleJournalCache } from './cycleJournalRepository';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockUser: string | null;
jest.mock('@/core/backend/session', () => ({
  apiSessionUserId: async () => mockUser,
  healthRequestFor: (user: string) => async (path: string) => {
    if (path.includes('/episodes/')) throw new Error('REVISION_CONFLICT');
    const { cycleSnapshot } = jest.requireActual('@/testing/cycleSnapshot');
    return cycleSnapshot({ revision: user === 'mina' ? 9 : 1 });
  },
}));
// The clock stands still, as `known` gives a snapshot only on the day it was generated.
jest.useFakeTimers({ now: new Date('2026-06-10T12:00:00Z') });

function signIn(userId: string) {
  mockUser = userId;
  useAccountStore.setState({ account: { profile: { userId } } as Account });
}

test('nobody ever sees the journal of who was signed in before', async () => {
  const listener = jest.fn();
  cycleJournalRepository.subscribe(listener);
  const read = async () => (await cycleJournalRepository.getSnapshot(tehranDateKey())).revision;
  signIn('mina');
  expect(await read()).toBe(9);
  expect(cycleJournalRepository.known()?.revision).toBe(9);
  signIn('sara');
  // The held journal is gone as soon as the account changes, before anything is read for the new
  // user.
  expect(cycleJournalRepository.known()).toBeUndefined();
  expect(await read()).toBe(1);
  await cycleJournalRepository.saveJournal([], []);
  expect(listener).toHaveBeenCalledTimes(1);
  mockUser = null;
  await expect(read()).rejects.toThrow('AUTH_NOT_CONNECTED');

  mockUser = 'sara';
  await read();
  resetCycleJournalCache();
  expect(listener).toHaveBeenCalledTimes(2);
  // The reset dropped the revision too, so saving needs a new read first.
  await expect(cycleJournalRepository.saveJournal([], [])).rejects.toThrow('JOURNAL_NOT_LOADED');
});

test('what another phone has changed is read again after a refused write', async () => {
  signIn('mina');
  const listener = jest.fn();
  cycleJournalRepository.subscribe(listener);
  const excluding = cycleJournalRepository.updateEpisode('2026-05-01', { excludedReason: null }, 8);
  await expect(excluding).rejects.toThrow('REVISION_CONFLICT');
  // The write still fails for its caller; the notification makes readers load the current revision
  // for the next try.
  expect(listener).toHaveBeenCalledTimes(1);
});
