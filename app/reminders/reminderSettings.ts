/*
 * Defines the shape of the reminder choices, their defaults, and the way from an unknown stored
 * value to a complete `ReminderSettings`. `normalizeReminderSettings` hands each nested reminder,
 * together with its default, to `readSetting` or `readMedication`, which decide field by field.
 * The counting, the list of times and the formatter work on the finished shape and check nothing
 * again.
 */
import { fieldsOf } from '@/core/loading/fromOutside';
export type ReminderSetting = { enabled: boolean; hour: number; minute: number };

export type MedicationReminder = ReminderSetting & {
  kind: string;
  pack?: string;
  /** Weekdays, 0 Saturday to 6 Friday, ascending. */
  days: number[];
};

type CycleReminders = Record<
  'periodSoon' | 'periodStart' | 'fertileWindow' | 'ovulation',
  ReminderSetting
>;

/** All her reminder choices; they never leave the phone. */
export type ReminderSettings = {
  /** Notifications say nothing of their subject. */
  discreet: boolean;
  /** How many days before the estimated period the early word comes. */
  periodSoonDays: number;
  cycle: CycleReminders;
  dailyCheckIn: ReminderSetting;
  pregnancyWeek: ReminderSetting;
  pill: MedicationReminder;
  supplement: MedicationReminder;
};

/**
 * The hour counts although the reminder is off: it is the time that applies once only `enabled` is
 * switched.
 */
const off = (hour: number): ReminderSetting => ({ enabled: false, hour, minute: 0 });

/**
 * Builds new objects on each call, so no two callers share a nested setting or a `days` array.
 */
export const defaultReminderSettings = (): ReminderSettings => ({
  discreet: true,
  periodSoonDays: 2,
  cycle: { periodSoon: off(9), periodStart: off(9), fertileWindow: off(9), ovulation: off(9) },
  dailyCheckIn: off(21),
  pregnancyWeek: off(10),
  pill: { ...off(21), kind: 'قرص ترکیبی', days: [0, 1, 2, 3, 4, 5, 6] },
  supplement: { ...off(9), kind: 'مکمل', days: [0, 1, 2, 3, 4, 5, 6] },
});

/**
 * Both ends are included. `Number.isInteger` converts nothing, so '9', 9.5, NaN and null all fail.
 */
const isWithin = (value: unknown, first: number, last: number): value is number =>
  Number.isInteger(value) && (value as number) >= first && (value as number) <= last;

/**
 * Judges each field alone. With a usual time of 21:00, an hour of 24 and a minute of 30 give
 * 21:30, because only the hour is replaced.
 */
function readSetting(value: unknown, usual: ReminderSetting): ReminderSetting {
  const { enabled, hour, minute } = fieldsOf(value);
  return {
    enabled: typeof enabled === 'boolean' ? enabled : usual.enabled,
    hour: isWithin(hour, 0, 23) ? hour : usual.hour,
    minute: isWithin(minute, 0, 59) ? minute : usual.minute,
  };
}

/**
 * Stored days are filtered, freed of duplicates and sorted: [6, 2, 2, 9] becomes [2, 6]. An empty
 * list stays empty; only a value that is no array takes the usual days. A `pack` that is not text
 * is left out altogether, not set to undefined.
 */
function readMedication(value: unknown, usual: MedicationReminder): MedicationReminder {
  const { kind, pack, days } = fieldsOf(value);
  return {
    ...readSetting(value, usual),
    kind: typeof kind === 'string' ? kind : usual.kind,
    ...(typeof pack === 'string' && { pack }),
    days: Array.isArray(days)
      ? [...new Set(days.filter((day) => isWithin(day, 0, 6)))].sort((a, b) => a - b)
      : usual.days,
  };
}

/** Reads a stored record field by field: whatever is missing or broken takes its usual value. */
export function normalizeReminderSettings(value: unknown): ReminderSettings {
  // Only the keys named below reach the result, so unknown ones in a stored record are dropped.
  const usual = defaultReminderSettings();
  const stored = fieldsOf(value);
  const cycle = fieldsOf(stored.cycle);
  return {
    discreet: typeof stored.discreet === 'boolean' ? stored.discreet : usual.discreet,
    periodSoonDays: isWithin(stored.periodSoonDays, 1, 7)
      ? stored.periodSoonDays
      : usual.periodSoonDays,
    cycle: {
      periodSoon: readSetting(cycle.periodSoon, usual.cycle.periodSoon),
      periodStart: readSetting(cycle.periodStart, usual.cycle.periodStart),
      fertileWindow: readSetting(cycle.fertileWindow, usual.cycle.fertileWindow),
      ovulation: readSetting(cycle.ovulation, usual.cycle.ovulation),
    },
    dailyCheckIn: readSetting(stored.dailyCheckIn, usual.dailyCheckIn),
    pregnancyWeek: readSetting(stored.pregnancyWeek, usual.pregnancyWeek),
    pill: readMedication(stored.pill, usual.pill),
    supplement: readMedication(stored.supplement, usual.supplement),
  };
}

/** How many reminders are on; a change that raises this number needs her permission. */
export const countEnabled = ({ discreet, periodSoonDays, cycle, ...others }: ReminderSettings) =>
  [...Object.values(cycle), ...Object.values(others)].filter(({ enabled }) => enabled).length;

/** The times to choose from: every half hour. */
export const reminderTimes = Array.from({ length: 48 }, (_, index) => ({
  hour: Math.floor(index / 2),
  minute: index % 2 ? 30 : 0,
}));

/**
 * Hour 9 and minute 0 give '09:00'. `useMedicationDraft` also finds a picked time again by this
 * text, so each entry of `reminderTimes` needs a text of its own.
 */
export const formatReminderTime = ({ hour, minute }: Pick<ReminderSetting, 'hour' | 'minute'>) =>
  [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');
