import { createNotificationChannel } from './localNotifications';

/** Makes sure that a channel exists: created once, and after a failure tried again by the next caller. */
export function notificationChannel(id: string, name: string): () => Promise<void> {
  let created: Promise<void> | undefined;
  return () => {
    created ??= createNotificationChannel(id, name).catch((failure) => {
      created = undefined;
      throw failure;
    });
    return created;
  };
}
