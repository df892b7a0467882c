import { valueIn } from '@/core/loading/fromOutside';
import {
  askNotificationPermission,
  cancelNotification,
  type LocalNotification,
  notificationChannel,
  notificationPermission,
  type PermissionAnswer,
  scheduledNotifications,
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

const DAY_MINUTES = 24 * 60;
/** So late may a phone ring that was not allowed to do so at the very minute. */
export const LATE_MINUTES = 60;

const isPast = ({ trigger }: LocalNotification) =>
  trigger.type === 'date' && Date.parse(trigger.at) <= Date.now();

/** Whether its hour came just now, so that it may still be about to ring. */
function mayBeLate(planned: LocalNotification, now = new Date()): boolean {
  const { trigger } = planned;
  if (trigger.type === 'date') return isPast(planned);
  const since = (now.getHours() - trigger.hour) * 60 + now.getMinutes() - trigger.minute;
  return (since + DAY_MINUTES) % DAY_MINUTES < LATE_MINUTES;
}

/** Cancels this plan's own notifications but for those to be left alone, and tells which these are. */
async function cancelOwned(leave: LocalNotification[] = []): Promise<Set<string>> {
  const sources = new Set<unknown>(leave.map((planned) => JSON.stringify(planned)));
  const scheduled = await scheduledNotifications();
  const owned = scheduled.filter(({ id }) => id.startsWith(REMINDER_PREFIX));
  const left = owned.filter(({ source }) => sources.has(source));
  const others = owned.filter((planned) => !left.includes(planned));
  await Promise.all(others.map(({ id }) => cancelNotification(id)));
  return new Set(left.map(({ id }) => id));
}

/** Her reminder choices and their notifications on this phone. */
export const reminderRepository = {
  /** Null when nothing readable is stored. */
  async load(): Promise<ReminderSettings | null> {
    const stored = valueIn(await getItem(REMINDERS_KEY));
    return stored ? normalizeReminderSettings(stored) : null;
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

  /**
   * Makes the plan the whole schedule; whatever was planned before is gone. Only what may be about to
   * ring is left alone: scheduled anew, it would wait for its next turn.
   */
  async replaceScheduled(plan: LocalNotification[]) {
    await ensureChannel();
    const left = await cancelOwned(plan.filter((planned) => mayBeLate(planned)));
    if (plan.length === 0 || (await permission()) !== 'granted') return;
    for (const planned of plan)
      if (!left.has(planned.id) && !isPast(planned))
        await scheduleNotification(planned, REMINDER_CHANNEL);
  },

  async clear() {
    await Promise.all([REMINDERS_KEY, FORECAST_KEY].map(deleteItem));
    await cancelOwned();
  },
};
