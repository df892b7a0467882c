import {
  AndroidImportance,
  AndroidNotificationVisibility,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  dismissAllNotificationsAsync,
  getAllScheduledNotificationsAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  useLastNotificationResponse,
} from 'expo-notifications';
import { getItem, setItem } from './secureStore';

export type LocalTrigger =
  | { type: 'date'; at: string }
  | { type: 'daily'; hour: number; minute: number }
  | { type: 'weekly'; weekday: number; hour: number; minute: number };

export type LocalNotification = {
  id: string;
  title: string;
  body: string;
  href: string;
  trigger: LocalTrigger;
};

export type PermissionAnswer = { granted: boolean; status: string; canAskAgain: boolean };

/** Whether this device can ring at a planned hour. */
export const canRing = true;

/** The system's question was put to her on this phone. */
const ASKED_KEY = 'quorel.notifications-asked';

/** Newer phones call the permission denied also before she was ever asked for it. */
export async function notificationPermission(): Promise<PermissionAnswer> {
  const answer = await getPermissionsAsync();
  if (answer.granted || !answer.canAskAgain || (await getItem(ASKED_KEY))) return answer;
  return { ...answer, status: 'undetermined' };
}

export async function askNotificationPermission(): Promise<PermissionAnswer> {
  // Kept first: the permission is read anew as soon as the question leaves the screen.
  await setItem(ASKED_KEY, 'yes').catch(() => {});
  return requestPermissionsAsync();
}

/**
 * Makes sure that a channel exists whose notifications are heard and seen, their text hidden on a
 * locked screen: created once, and after a failure tried again by the next caller.
 */
export function notificationChannel(id: string, name: string): () => Promise<unknown> {
  let created: Promise<unknown> | undefined;
  return () => {
    created ??= setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.HIGH,
      lockscreenVisibility: AndroidNotificationVisibility.PRIVATE,
    }).catch((failure) => {
      created = undefined;
      throw failure;
    });
    return created;
  };
}

/** What waits to ring, each with the JSON text of what it was scheduled from. */
export async function scheduledNotifications(): Promise<{ id: string; source?: unknown }[]> {
  const scheduled = await getAllScheduledNotificationsAsync();
  return scheduled.map(({ identifier, content }) => ({
    id: identifier,
    source: content.data?.source,
  }));
}

export const cancelNotification = (id: string): Promise<void> =>
  cancelScheduledNotificationAsync(id);

/** Takes away those that rang already and still wait to be read. */
export const dismissNotifications = (): Promise<void> => dismissAllNotificationsAsync();

export async function scheduleNotification(notification: LocalNotification, channelId: string) {
  const { id, title, body, href, trigger } = notification;
  await scheduleNotificationAsync({
    identifier: id,
    content: { title, body, data: { href, source: JSON.stringify(notification) }, sound: true },
    trigger: nativeTrigger(trigger, channelId),
  });
}

function nativeTrigger(trigger: LocalTrigger, channelId: string) {
  const types = SchedulableTriggerInputTypes;
  switch (trigger.type) {
    case 'date':
      return { type: types.DATE, date: new Date(trigger.at), channelId } as const;
    case 'daily':
      return { ...trigger, type: types.DAILY, channelId } as const;
    case 'weekly':
      return { ...trigger, type: types.WEEKLY, channelId } as const;
  }
}

export type TappedNotification = {
  /** Another one each time that a reminder rings. */
  id: string;
  /** What the notification carries beside its text. */
  data: unknown;
  /** What a pushed message carries in its stead. */
  pushedText?: string;
};

/** The notification that she tapped last, until it is cleared. */
export function useTappedNotification(): TappedNotification | undefined {
  const response = useLastNotificationResponse();
  if (response?.actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) return undefined;
  const { date, request } = response.notification;
  const { identifier, content, trigger } = request;
  const pushed = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage : undefined;
  return { id: `${identifier} ${date}`, data: content.data, pushedText: pushed?.data.body };
}

export const clearTappedNotification = () => clearLastNotificationResponse();
