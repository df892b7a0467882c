import {
  askNotificationPermission,
  cancelNotification,
  type LocalNotification,
  notificationChannel,
  notificationPermission,
  type PermissionAnswer,
  scheduledNotificationIds,
  scheduleNotification,
} from '@/platform/localNotifications';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { type Forecast, REMINDER_PREFIX } from './planReminders';
import { normalizeReminderSettings, type ReminderSettings } from './reminderSettings';

const REMINDERS_KEY = 'quorel.reminders';
const FORECAST_KEY = 'quorel.reminder-forecast';
const REMINDER_CHANNEL = 'reminders';

const ensureChannel = notificationChannel(REMINDER_CHANNEL, 'یادآورها');

export type ReminderPermission = 'granted' | 'denied' | 'undetermined';

function classify({ granted, status }: PermissionAnswer): ReminderPermission {
  if (granted) return 'granted';
  return status === 'undetermined' ? 'undetermined' : 'denied';
}

const permission = async () => classify(await notificationPermission());

async function cancelOwned() {
  const scheduled = await scheduledNotificationIds();
  const owned = scheduled.filter((id) => id.startsWith(REMINDER_PREFIX));
  await Promise.all(owned.map(cancelNotification));
}

/** Her reminder choices and their notifications on this phone. */
export const reminderRepository = {
  /** Null when nothing readable is stored. */
  async load(): Promise<ReminderSettings | null> {
    const stored = await getItem(REMINDERS_KEY);
    if (!stored) return null;
    try {
      return normalizeReminderSettings(JSON.parse(stored));
    } catch {
      return null;
    }
  },

  save: (settings: ReminderSettings) => setItem(REMINDERS_KEY, JSON.stringify(settings)),

  /** The forecast by which the phone rings while no newer one can be read. */
  async lastForecast(): Promise<Forecast | null> {
    const stored = await getItem(FORECAST_KEY);
    return stored ? JSON.parse(stored) : null;
  },

  keepForecast(forecast: Forecast | null): Promise<unknown> {
    if (!forecast) return deleteItem(FORECAST_KEY);
    const { forecastStatus, periodStart, fertileWindow, ovulationDate } = forecast;
    const kept: Forecast = { forecastStatus, periodStart, fertileWindow, ovulationDate };
    return setItem(FORECAST_KEY, JSON.stringify(kept));
  },

  permission,

  /** Asks her only when she was never asked. */
  async requestPermission(): Promise<ReminderPermission> {
    await ensureChannel();
    const known = await permission();
    return known === 'undetermined' ? classify(await askNotificationPermission()) : known;
  },

  /** Makes the plan the whole schedule; whatever was planned before is gone. */
  async replaceScheduled(plan: LocalNotification[]) {
    await ensureChannel();
    await cancelOwned();
    if (plan.length === 0 || (await permission()) !== 'granted') return;
    for (const planned of plan) await scheduleNotification(planned, REMINDER_CHANNEL);
  },

  async clear() {
    await Promise.all([REMINDERS_KEY, FORECAST_KEY].map(deleteItem));
    await cancelOwned();
  },
};
