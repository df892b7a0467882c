import {
  askNotificationPermission,
  notificationChannel,
  notificationPermission,
} from '@/platform/localNotifications';
import { onPushToken, pushToken } from '@/platform/pushTokens';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { report } from '../loading/report';
import { apiSessionUserId, healthRequestFor, onBeforeLogout } from './session';

/** The last token that the back end accepted. */
const TOKEN_KEY = 'quorel.push-token';
const DEVICES = '/v1/me/push/devices';

const ensureChannel = notificationChannel('updates', 'پیام‌های کلوا');

async function register(token: unknown) {
  if (typeof token !== 'string' || !token) return;
  const userId = await apiSessionUserId();
  if (!userId) return;
  await healthRequestFor(userId)(DEVICES, 'PUT', { token, platform: 'android' });
  await setItem(TOKEN_KEY, token);
}

/** Lets the back end reach this phone, for as long as she is signed in on it. */
export const pushRepository = {
  async sync() {
    await ensureChannel();
    await register(await pushToken());
  },

  /** Registers each new token that the system hands out. */
  subscribe: () => onPushToken((token) => register(token).catch(report)),

  async forget() {
    const token = await getItem(TOKEN_KEY);
    if (!token) return;
    try {
      const userId = await apiSessionUserId();
      if (userId) await healthRequestFor(userId)(DEVICES, 'DELETE', { token });
    } finally {
      await deleteItem(TOKEN_KEY);
    }
  },

  /** Asks her while the system still lets the app ask. */
  async requestPermission() {
    await ensureChannel();
    const { granted, canAskAgain } = await notificationPermission();
    if (!granted && canAskAgain) await askNotificationPermission();
  },
};

onBeforeLogout(pushRepository.forget, pushRepository.sync);
