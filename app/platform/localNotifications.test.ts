const mockStored = new Map<string, string>();
jest.mock('./secureStore', () => ({
  getItem: async (key: string) => mockStored.get(key) ?? null,
  setItem: async (key: string, value: string) => void mockStored.set(key, value),
}));
jest.mock('expo-notifications', () => {
  const answer = async () => ({ granted: false, status: 'denied', canAskAgain: true });
  return { getPermissionsAsync: answer, requestPermissionsAsync: answer };
});

import { askNotificationPermission, notificationPermission } from './localNotifications';

test('a permission counts as denied only once she was asked for it', async () => {
  expect((await notificationPermission()).status).toBe('undetermined');
  await askNotificationPermission();
  expect((await notificationPermission()).status).toBe('denied');
});
