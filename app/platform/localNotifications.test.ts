/**
 * Runs the notification helpers against a store in memory and a phone whose answers sit in one
 * mutable object. Both outlive a single test, and the mocks read them at each call, so a changed
 * field shows in the next answer.
 */
const mockStored = new Map<string, string>();
const mockPhone = {
  permission: { granted: false, status: 'denied', canAskAgain: true },
  tapped: { identifier: 'kelva-reminder:check-in', date: 0 },
};
// Jest lifts the mocks above the imports and lets them use outer variables whose names begin with
// `mock`.
jest.mock('./secureStore', () => ({
  getItem: async (key: string) => mockStored.get(key) ?? null,
  setItem: async (key: string, value: string) => void mockStored.set(key, value),
}));
jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  getPermissionsAsync: async () => mockPhone.permission,
  requestPermissionsAsync: async () => mockPhone.permission,
  useLastNotificationResponse: () => {
    const { identifier, date } = mockPhone.tapped;
    const request = { identifier, content: { data: {} }, trigger: null };
    return { actionIdentifier: 'tap', notification: { date, request } };
  },
}));

import {
  askNotificationPermission,
  notificationPermission,
  useTappedNotification,
} from './localNotifications';

test('a permission counts as denied only once she was asked for it', async () => {
  // Has to come before the asking, which stores the mark that turns the same answer into `denied`.
  expect((await notificationPermission()).status).toBe('undetermined');
  await askNotificationPermission();
  expect((await notificationPermission()).status).toBe('denied');
});

test('a daily reminder that rings again can be told from the one tapped before', () => {
  const first = useTappedNotification()?.id;
  expect(useTappedNotification()?.id).toBe(first);
  // One day in milliseconds: the date is part of the id, whose ending goes from 0 to 86400000.
  mockPhone.tapped.date += 86_400_000;
  expect(useTappedNotification()?.id).not.toBe(first);
});
