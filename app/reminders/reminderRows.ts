/*
 * Pairs each reminder's title and icon with a `read` and a `write` that reach one setting inside
 * `ReminderSettings`, so that a page can list reminders without knowing where each is kept.
 * `timedGroups` picks the groups for a mode, and the text helpers at the end turn a setting into
 * what a row shows. The row arrays are built once when the module loads, so a row is the same
 * object on each call.
 */
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import type { ExperienceMode } from 'domain/experience';
import type { IconName } from '@/core/widgets/icons';
import type { Forecast } from './planReminders';
import {
  formatReminderTime,
  type MedicationReminder,
  type ReminderSetting,
  type ReminderSettings,
} from './reminderSettings';

export const leadDays = (days: number) => `${toUiDigits(days)} روز قبل`;

/** `pregnancyStart` is the day from which a pregnancy is dated. */
export type ReminderDates = Forecast & { pregnancyStart?: DateKey };

/** A reminder whose time is picked on the reminders screen itself. */
export type TimedRow = {
  title: string;
  /** The date on which it rests; one that rings daily needs none. */
  date?: (dates: ReminderDates) => DateKey | null | undefined;
  icon: IconName;
  read: (settings: ReminderSettings) => ReminderSetting;
  write: (settings: ReminderSettings, setting: ReminderSetting) => ReminderSettings;
};

const cycleRow = (
  slot: keyof ReminderSettings['cycle'],
  title: string,
  icon: IconName,
  date: TimedRow['date'],
): TimedRow => ({
  title,
  icon,
  date,
  read: ({ cycle }) => cycle[slot],
  // Copies both levels, so the settings passed in stay untouched. The store's `update` needs this:
  // it compares the old settings with the new and puts the old back when saving fails.
  write: (settings, setting) => ({ ...settings, cycle: { ...settings.cycle, [slot]: setting } }),
});

const ownRow = (
  slot: 'pregnancyWeek' | 'dailyCheckIn',
  title: string,
  icon: IconName,
  date?: TimedRow['date'],
): TimedRow => ({
  title,
  icon,
  date,
  read: (settings) => settings[slot],
  write: (settings, setting) => ({ ...settings, [slot]: setting }),
});

const cycleRows = [
  cycleRow('periodSoon', 'پیش از پریود', 'calendar', ({ periodStart }) => periodStart),
  cycleRow('periodStart', 'شروع پریود', 'period', ({ periodStart }) => periodStart),
  cycleRow(
    'fertileWindow',
    'شروع پنجره باروری تخمینی',
    'fertile',
    ({ fertileWindow }) => fertileWindow?.start,
  ),
  cycleRow('ovulation', 'تخمک‌گذاری تخمینی', 'ovulation', ({ ovulationDate }) => ovulationDate),
];
const pregnancyRows = [
  ownRow(
    'pregnancyWeek',
    'هفته تازه بارداری',
    'goalPregnancy',
    ({ pregnancyStart }) => pregnancyStart,
  ),
];
const checkInRows = [ownRow('dailyCheckIn', 'ثبت حال روز', 'mood')];

export type TimedGroup = { title: string; rows: TimedRow[] };

/** The groups with times of their own; `group` limits the page to one. */
export function timedGroups(mode: ExperienceMode, group: string | undefined): TimedGroup[] {
  // Each mode other than pregnancy gets the cycle rows.
  const first =
    mode === 'pregnancy'
      ? { title: 'بارداری', rows: pregnancyRows }
      : { title: 'چرخه', rows: cycleRows };
  // No group, or an empty one, gives both. The name `cycle` gives the first group even when that
  // is the pregnancy one, and an unknown name gives an empty list.
  return [
    ...(!group || group === 'cycle' ? [first] : []),
    ...(!group || group === 'lifestyle' ? [{ title: 'حال روز', rows: checkInRows }] : []),
  ];
}

/**
 * Compares by identity: a copy of the row does not match, and the early-word row has to stay first
 * in `cycleRows`.
 */
export const isPeriodSoon = (row: TimedRow) => row === cycleRows[0];

export const timeOf = (setting: ReminderSetting) =>
  setting.enabled ? formatReminderTime(setting) : 'خاموش';

export const medicationSummary = (setting: MedicationReminder) =>
  setting.enabled ? `${setting.kind}، ${timeOf(setting)}` : timeOf(setting);
