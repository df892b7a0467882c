/*
 * Runs the reminders store against a phone held in memory: a map stands in for secure storage, and
 * plain objects for the notifications, the app state and the forecast. The mocks read these
 * objects when they are called, so a test steers the next step by changing them and then looks at
 * the scheduled ids, the stored JSON or the store's state. `another:1` is a notification that
 * isn't one of the reminders, and several tests check that it survives.
 */
import type { LocalNotification } from '@/platform/localNotifications';
import type { ReminderSettings } from './reminderSettings';

/**
 * Jest lifts the `jest.mock` factories above the imports and lets them name outer variables only
 * with the `mock` prefix. The factories touch these inside functions, because the store's import
 * can run before the constants are assigned.
 */
const mockItems = new Map<string, string>();
/**
 * `status` is the permission as it stands; `answer` is what asking turns it into.
 */
const mockPhone = {
  status: 'undetermined',
  answer: 'granted',
  asked: 0,
  scheduled: [] as string[],
  moments: {} as Record<string, string>,
  sources: {} as Record<string, string>,
  cancelled: 0,
  takesNoMore: false,
};
const mockApp = {
  phase: 'authenticated',
  experience: 'cycle',
  profileAnswers: {} as Record<string, string[]>,
  /** Missing while the back end can't be reached. */
  prediction: undefined as object | undefined,
};

jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => mockItems.get(key) ?? null,
  setItem: async (key: string, value: string) => mockItems.set(key, value),
  deleteItem: async (key: string) => mockItems.delete(key),
}));
jest.mock('@/platform/localNotifications', () => {
  // Put together at each call, so it shows the status that the test or the last request has set.
  const answer = () => ({ granted: mockPhone.status === 'granted', status: mockPhone.status });
  return {
    notificationPermission: async () => answer(),
    askNotificationPermission: async () => {
      mockPhone.asked += 1;
      mockPhone.status = mockPhone.answer;
      return answer();
    },
    notificationChannel: () => async () => {},
    // `source` is the JSON of what was last planned under the id. `another:1` was never planned
    // through this mock, so its source is undefined.
    scheduledNotifications: async () =>
      mockPhone.scheduled.map((id) => ({ id, source: mockPhone.sources[id] })),
    // The count tells a reminder that was left alone from one that was cancelled and planned anew,
    // as the list of ids looks the same after both.
    cancelNotification: async (id: string) => {
      mockPhone.cancelled += 1;
      mockPhone.scheduled = mockPhone.scheduled.filter((other) => other !== id);
    },
    scheduleNotification: async (planned: LocalNotification) => {
      // Thrown before anything is recorded, so a refused notification leaves no trace in the list.
      if (mockPhone.takesNoMore) throw new Error('TOO_MANY_ALARMS');
      const { id, trigger } = planned;
      mockPhone.scheduled = [...mockPhone.scheduled, id];
      mockPhone.sources[id] = JSON.stringify(planned);
      if (trigger.type === 'date') mockPhone.moments[id] = trigger.at;
    },
  };
});
jest.mock('@/core/account/appStore', () => ({ useAppStore: { getState: () => mockApp } }));
jest.mock('@/cycle/data/cycleJournalRepository', () => ({
  cycleJournalRepository: {
    // Fails like a lost connection while there is no prediction, which sends the store to the
    // forecast it kept.
    getSnapshot: async () => {
      if (!mockApp.prediction) throw new Error('NETWORK_ERROR');
      return { prediction: mockApp.prediction };
    },
  },
}));

import { useReminders } from './remindersStore';

const store = () => useReminders.getState();
/**
 * The text 'null' lets an empty storage parse to null; `JSON.parse` would throw on undefined.
 */
const stored = () => JSON.parse(mockItems.get('quorel.reminders') ?? 'null') as ReminderSettings;
const checkIn = (enabled: boolean) => (settings: ReminderSettings) => ({
  ...settings,
  dailyCheckIn: { ...settings.dailyCheckIn, enabled },
});

// `takesNoMore` is not reset here, so the test that sets it also switches it back.
beforeEach(() => {
  mockItems.clear();
  Object.assign(mockPhone, { status: 'undetermined', answer: 'granted', asked: 0 });
  mockPhone.scheduled = ['another:1'];
  mockApp.profileAnswers = {};
  mockApp.prediction = undefined;
  useReminders.setState(useReminders.getInitialState());
});

test('the reminder accepted at set-up is on from the first load, which asks once', async () => {
  // This answer seeds `periodStart` as enabled, and with the permission still undetermined the
  // first load asks. The second load finds the saved settings and skips the seeding along with the
  // request, so the count stays at 1.
  mockApp.profileAnswers = { 'period-reminder.0': ['فعال‌کردن یادآوری'] };
  mockPhone.answer = 'denied';
  await store().load();
  await store().load();
  expect(mockPhone.asked).toBe(1);
  expect(stored().cycle.periodStart.enabled).toBe(true);
  expect(store()).toMatchObject({ status: 'ready', permission: 'denied' });
});

test('a refused permission leaves everything as it was; a granted one schedules', async () => {
  await store().load();
  // The change raises the number of enabled reminders without a granted permission, so `update`
  // has to ask. On a refusal it returns before saving, which is why the stored record still says
  // off.
  mockPhone.status = 'denied';
  expect(await store().update(checkIn(true))).toBe(false);
  expect(stored().dailyCheckIn.enabled).toBe(false);

  mockPhone.status = 'granted';
  expect(await store().update(checkIn(true))).toBe(true);
  expect(mockPhone.scheduled).toEqual(['another:1', 'kelva-reminder:check-in']);
});

test('without a connection, what was planned by the last forecast stays planned', async () => {
  const atHour = (hour: number) => (settings: ReminderSettings) => ({
    ...settings,
    cycle: { ...settings.cycle, periodStart: { enabled: true, hour, minute: 0 } },
  });
  const rings = () => mockPhone.scheduled.includes('kelva-reminder:period-start');
  mockPhone.status = 'granted';
  mockApp.prediction = { forecastStatus: 'available', periodStart: '2999-03-12' };
  await store().load();
  await store().update(atHour(9));

  mockApp.prediction = undefined;
  // Empties the store as a new start of the app would, while the phone's storage stays. Settings
  // and forecast must now come from there.
  useReminders.setState(useReminders.getInitialState());
  await store().load();
  await store().sync();
  expect(rings()).toBe(true);
  await store().update(atHour(10));
  // Ten o'clock in Tehran, at +3:30, is 06:30 UTC: the hour moved from nine to ten, with the date
  // taken from the kept forecast.
  expect(mockPhone.moments['kelva-reminder:period-start']).toBe('2999-03-12T06:30:00.000Z');

  // A forecast that arrives without a date is not the same as no connection: it replaces the kept
  // one, and the reminder goes.
  mockApp.prediction = { forecastStatus: 'suspended', periodStart: null };
  await store().sync();
  expect(rings()).toBe(false);
});

test('a reminder that rings late still rings when she opens the app meanwhile', async () => {
  jest.useFakeTimers({ now: new Date(2025, 2, 1, 12) });
  mockPhone.status = 'granted';
  await store().load();
  await store().update(checkIn(true));
  const cancelledAt = async (hour: number, minute: number) => {
    jest.setSystemTime(new Date(2025, 2, 1, hour, minute));
    mockPhone.cancelled = 0;
    await store().sync();
    return mockPhone.cancelled;
  };
  // The check-in is due at 21:00. One cancellation at 20:59 means it was planned anew beforehand,
  // none at 21:20 means a late ring was left pending, and one at 22:00 means the time allowed for
  // lateness was over.
  expect(await cancelledAt(20, 59)).toBe(1);
  expect(await cancelledAt(21, 20)).toBe(0);
  expect(await cancelledAt(22, 0)).toBe(1);
  expect(mockPhone.scheduled).toEqual(['another:1', 'kelva-reminder:check-in']);
  jest.useRealTimers();
});

test('a reminder of her cycle that rings late goes only when a period is recorded meanwhile', async () => {
  // The default nine o'clock in Tehran is 05:30 UTC. The clock starts half an hour before that and
  // later moves to 06:15, 45 minutes after it.
  jest.useFakeTimers({ now: Date.parse('2025-03-12T05:00:00Z') });
  const rings = () => mockPhone.scheduled.includes('kelva-reminder:period-start');
  mockPhone.status = 'granted';
  mockApp.prediction = { forecastStatus: 'available', periodStart: '2025-03-12' };
  mockApp.profileAnswers = { 'period-reminder.0': ['فعال‌کردن یادآوری'] };
  await store().load();
  await store().sync();
  jest.setSystemTime(Date.parse('2025-03-12T06:15:00Z'));
  await store().sync();
  expect(rings()).toBe(true);

  // The clock stands still here; only the period's start moves to the day before. So it is the
  // changed date, not the passing of time, that takes the late reminder away.
  mockApp.prediction = { forecastStatus: 'available', periodStart: '2025-03-11' };
  await store().sync();
  expect(rings()).toBe(false);
  jest.useRealTimers();
});

test('deleted health data rings no more; what is hers to remember rings on', async () => {
  mockPhone.status = 'granted';
  await store().load();
  await store().update(checkIn(true));
  // Put straight into the phone's list, because the pregnancy reminder is off in these settings.
  mockPhone.scheduled.push('kelva-reminder:pregnancy-week');
  await store().forgetHealthData();
  expect(mockPhone.scheduled).toEqual(['another:1', 'kelva-reminder:check-in']);
});

test('a sign-out takes the choices and their notifications, and no one else’s', async () => {
  mockPhone.status = 'granted';
  await store().load();
  await store().update(checkIn(true));
  // Not awaited, so the planning is still under way when `clear` is called. The clearing waits its
  // turn behind it and then removes whatever it scheduled.
  const planning = store().sync();
  await store().clear();
  await planning;
  expect(mockPhone.scheduled).toEqual(['another:1']);
  expect(mockItems.size).toBe(0);
  expect(store().status).toBe('idle');
});

test('the next user reads her own choices, also while the last ones are still being forgotten', async () => {
  mockPhone.status = 'granted';
  await store().load();
  await store().update(checkIn(true));
  // Neither call is awaited. The read inside `load` queues behind both, finds an empty storage and
  // seeds the defaults.
  store().sync();
  store().clear();
  await store().load();
  expect(store().settings?.dailyCheckIn.enabled).toBe(false);
  expect(stored().dailyCheckIn.enabled).toBe(false);
});

test('a planning that failed is told until one succeeds', async () => {
  mockPhone.status = 'granted';
  await store().load();
  await store().update(checkIn(true));
  mockPhone.takesNoMore = true;
  // With the list emptied, the sync has to schedule the check-in again and so runs into the error.
  mockPhone.scheduled = [];
  await expect(store().sync()).rejects.toThrow('TOO_MANY_ALARMS');
  expect(store().unplanned).toBe(true);
  mockPhone.takesNoMore = false;
  await store().sync();
  expect(store().unplanned).toBe(false);
});
