/*
 * Answers under the same names as on a phone, but with a refusal, an empty list or nothing at all.
 * Only types come from the phone's module, so the import leaves nothing behind in the browser's
 * script.
 */
import type { PermissionAnswer, TappedNotification } from './localNotifications';

export const canRing = false;

/** So nothing is ever allowed, scheduled or tapped in a browser. */
const refused: PermissionAnswer = { granted: false, status: 'denied', canAskAgain: false };

export const notificationPermission = async () => refused;
export const askNotificationPermission = async () => refused;
/**
 * Still a function that returns a function, because callers hold the inner one and await it later.
 */
export const notificationChannel = () => async () => {};
export const scheduledNotifications = async () => [];
export const cancelNotification = async () => {};
export const dismissNotifications = async () => {};
export const scheduleNotification = async () => {};
export const useTappedNotification = (): TappedNotification | undefined => undefined;
export const clearTappedNotification = () => {};
