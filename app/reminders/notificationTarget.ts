/*
 * Turns a tapped notification into a route, or undefined when its target is not listed. Reminder
 * routes are tried first and carry no parameters.
 */
import { fieldsOf, valueIn } from '@/core/loading/fromOutside';
import type { TappedNotification } from '@/platform/localNotifications';

const reminderRoutes = [
  '/(app)/calendar',
  '/(app)/log-period',
  '/(app)/check-in',
  '/(app)/(tabs)/today',
] as const;

const pushRoutes = [
  '/(app)/support-ticket',
  '/(app)/support',
  '/(app)/help',
  '/(app)/(tabs)/today',
] as const;

/**
 * Names are 1 to 20 Latin letters, values strings of up to 80 characters; other entries are
 * dropped without refusing the whole tap.
 */
const isParameter = ([name, value]: [string, unknown]) =>
  /^[a-z]{1,20}$/i.test(name) && typeof value === 'string' && value.length <= 80;

/** Where a tap leads. What comes from outside opens a few screens alone. */
export function notificationTarget({ data, pushedText }: TappedNotification) {
  const own = fieldsOf(data);
  const reminder = reminderRoutes.find((route) => route === own.href);
  if (reminder) return { pathname: reminder, params: {} };
  // The pushed text counts just when the data names no href, so an unlisted href there isn't
  // rescued by it.
  const { href, params } = own.href ? own : fieldsOf(valueIn(pushedText));
  const pathname = pushRoutes.find((route) => route === href);
  if (!pathname) return undefined;
  const kept = Object.entries(fieldsOf(params)).filter(isParameter);
  return { pathname, params: Object.fromEntries(kept) as Record<string, string> };
}
