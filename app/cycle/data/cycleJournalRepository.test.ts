import { tehranDateKey } from 'domain/dateKeys';
import { cycleJournalRepository, resetCycleJournalCache } from './cycleJournalRepository';

let mockUser: string | null = 'mina';
jest.mock('@/core/session', () => ({
  apiSessionUserId: async () => mockUser,
  healthRequestFor: (user: string) => async () => ({
    revision: user === 'mina' ? 9 : 1,
    prediction: { generatedOn: '2026-06-10' },
  }),
}));

test('nobody ever sees the journal of who was signed in before', async () => {
  const listener = jest.fn();
  cycleJournalRepository.subscribe(listener);
  const read = async () => (await cycleJournalRepository.getSnapshot(tehranDateKey())).revision;
  expect(await read()).toBe(9);
  mockUser = 'sara';
  expect(await read()).toBe(1);
  await cycleJournalRepository.saveJournal([], []);
  expect(listener).toHaveBeenCalledTimes(1);
  mockUser = null;
  await expect(read()).rejects.toThrow('AUTH_NOT_CONNECTED');

  mockUser = 'sara';
  await read();
  resetCycleJournalCache();
  expect(listener).toHaveBeenCalledTimes(2);
  await expect(cycleJournalRepository.saveJournal([], [])).rejects.toThrow('JOURNAL_NOT_LOADED');
});
