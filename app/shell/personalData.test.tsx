import { useAppStore } from '@/core/account/appStore';
import './personalData';

const mockItems = new Map<string, string>();
jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => mockItems.get(key) ?? null,
  setItem: async (key: string, value: string) => mockItems.set(key, value),
  deleteItem: async (key: string) => mockItems.delete(key),
}));
jest.mock('@/platform/localNotifications', () =>
  jest.requireActual('@/platform/localNotifications.web'),
);

jest.mock('@/platform/pushTokens', () => jest.requireActual('@/platform/pushTokens.web'));

const hers = ['quorel.reminders', 'quorel.app-lock.v1', 'quorel.stories.affinity'];

test.each([
  ['ran out waits for her return', true, hers],
  ['was ended by her leaves nothing behind', false, []],
])('what the phone keeps of a session that %s', async (_, isAwaited, kept) => {
  for (const key of hers) mockItems.set(key, '{}');
  useAppStore.setState({ phase: 'authenticated' });
  useAppStore.setState({ phase: 'unauthenticated', isAwaited });
  await new Promise(setImmediate);
  expect([...mockItems.keys()]).toEqual(kept);
});
