/*
 * Works out the full list of notifications from her settings, the forecast, her mode and the
 * pregnancy date, without touching the phone. Four helpers each return a list, empty when their
 * reminder is off or has nothing to ring for, and planReminders joins them. Dated events become
 * one-time triggers and are left out once past; habits become daily or weekly ones. Ids are built
 * from fixed keys, so the same reminder has the same id in each planning, and the repository can
 * tell which ones are already scheduled.
 */
import type { CyclePrediction } from 'domain/api/cycle';
import { addDateDays, type DateKey, dateDay, dateFromDay, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import type { LocalNotification, LocalTrigger } from '@/platform/localNotifications';
import {
  formatReminderTime,
  type MedicationReminder,
  type ReminderSetting,
  type ReminderSettings,
} from './reminderSettings';

/** Marks the notifications that are this plan's own to replace. */
export const REMINDER_PREFIX = 'kelva-reminder:';

/** Iran keeps one clock all year. */
const TEHRAN_OFFSET_MS = 12_600_000;

const LAST_PREGNANCY_WEEK = 42;

const discreetText = { title: 'کلوا', body: 'یادآورت رسید؛ به کلوا سر بزن.' };
const notContraception = 'این تخمین برای جلوگیری از بارداری نیست.';

/** What of a forecast can ring. */
export type Forecast = Pick<
  CyclePrediction,
  'forecastStatus' | 'periodStart' | 'fertileWindow' | 'ovulationDate'
>;

/**
 * A null prediction silences the cycle reminders alone. Without `since`, the moment of planning is
 * the limit.
 */
export type ReminderBasis = {
  settings: ReminderSettings;
  prediction: Forecast | null;
  experience: ExperienceMode;
  /** The day from which a pregnancy is dated. */
  lastMenstrualPeriod?: DateKey;
  /** What was due before then has rung. */
  since?: Date;
};

/**
 * Reads the day and hour as if they were UTC, then takes off the 3.5 hours: 09:00 becomes 05:30
 * UTC. The parsing needs formatReminderTime to give two-digit hours and minutes.
 */
const tehranMoment = (day: DateKey, setting: ReminderSetting) =>
  new Date(Date.parse(`${day}T${formatReminderTime(setting)}:00.000Z`) - TEHRAN_OFFSET_MS);

/** The notification service counts from Sunday 1 to Saturday 7, the Persian week from Saturday 0. */
const nativeWeekday = (day: number) => (day === 0 ? 7 : day);

/**
 * Picks out the two fields so that the switch and the weekdays of a setting don't end up in the
 * trigger.
 */
const at = ({ hour, minute }: ReminderSetting) => ({ hour, minute });

/**
 * The order of these fields matters: the repository compares a planned notification with a
 * scheduled one by its JSON text. A different order would make an unchanged reminder look new, and
 * one about to ring would be cancelled.
 */
const reminder = (
  key: string,
  title: string,
  body: string,
  href: string,
  trigger: LocalTrigger,
): LocalNotification => ({ id: `${REMINDER_PREFIX}${key}`, title, body, href, trigger });

function cycleReminders({
  settings,
  prediction,
  experience,
  since = new Date(),
}: ReminderBasis): LocalNotification[] {
  // The optional chaining covers a missing forecast as well: undefined isn't 'available' either.
  if (experience === 'pregnancy' || prediction?.forecastStatus !== 'available') return [];
  const { cycle, periodSoonDays } = settings;
  const { periodStart, fertileWindow, ovulationDate } = prediction;

  // Returns a list of one or none, so that the caller can spread it and a skipped event leaves no
  // gap.
  const once = (
    day: DateKey | null | undefined,
    setting: ReminderSetting,
    [key, title, body, href]: [key: string, title: string, body: string, href: string],
  ) => {
    if (!day || !setting.enabled) return [];
    const moment = tehranMoment(day, setting);
    // An event due exactly now counts as rung.
    if (moment <= since) return [];
    return [reminder(key, title, body, href, { type: 'date', at: moment.toISOString() })];
  };

  // A missing period start is checked before the days are taken off it. With a period on 12 March
  // and 2 days ahead, the first reminder falls on the 10th.
  return [
    ...once(periodStart && addDateDays(periodStart, -periodSoonDays), cycle.periodSoon, [
      'period-soon',
      'پریودت نزدیکه (تخمینی)',
      `طبق تخمین کلوا، حدود ${periodSoonDays} روز تا پریود بعدی‌ات مانده. نگاهی به تقویمت بینداز.`,
      '/(app)/calendar',
    ]),
    ...once(periodStart, cycle.periodStart, [
      'period-start',
      'امروز موعد تخمینی پریودته',
      'پریودت شروع شده؟ می‌توانی همین‌جا روز شروعش را ثبت کنی.',
      '/(app)/log-period',
    ]),
    ...once(fertileWindow?.start, cycle.fertileWindow, [
      'fertile-window',
      'روزهای باروری‌ات (تخمینی)',
      `شروع پنجرهٔ باروری‌ات امروز تخمین زده شده؛ نگاهی به تقویمت بینداز. ${notContraception}`,
      '/(app)/calendar',
    ]),
    ...once(ovulationDate, cycle.ovulation, [
      'ovulation',
      'امروز روز تخمینی تخمک‌گذاریته',
      `برای دیدن این روز در چرخه‌ات، تقویمت را باز کن. ${notContraception}`,
      '/(app)/calendar',
    ]),
  ];
}

/**
 * Looks at neither mode nor forecast, so it goes on in a pregnancy and while predictions are
 * suspended.
 */
function checkInReminder({ settings: { dailyCheckIn } }: ReminderBasis): LocalNotification[] {
  if (!dailyCheckIn.enabled) return [];
  return [
    reminder(
      'check-in',
      'امروز چطوری؟',
      'هر حسی که داری، می‌توانی همین‌جا ثبتش کنی. چند لحظه برای خودت وقت بگذار.',
      '/(app)/check-in',
      { type: 'daily', ...at(dailyCheckIn) },
    ),
  ];
}

/** One for each week to come: they end with the last, also when she never tells of the birth. */
function pregnancyWeekReminders({
  settings: { pregnancyWeek },
  experience,
  lastMenstrualPeriod,
  since = new Date(),
}: ReminderBasis): LocalNotification[] {
  // Null here means there is no day to count the weeks from.
  const anchor = dateDay(lastMenstrualPeriod);
  if (experience !== 'pregnancy' || !pregnancyWeek.enabled || anchor === null) return [];
  const weeks = Array.from({ length: LAST_PREGNANCY_WEEK }, (_, index) => index + 1);
  return weeks.flatMap((week) => {
    // Week 8 after 4 January is 56 days on, 1 March. The hour is then set on the phone's local
    // clock, unlike the cycle events, which follow Tehran's.
    const moment = parseISODate(dateFromDay(anchor + 7 * week));
    moment?.setHours(pregnancyWeek.hour, pregnancyWeek.minute, 0, 0);
    if (!moment || moment <= since) return [];
    return [
      reminder(
        `pregnancy-week-${week}`,
        'یک هفتهٔ تازه در بارداری‌ات',
        'هفتهٔ تخمینی بارداری‌ات تغییر کرده. به صفحهٔ امروز سر بزن و هفتهٔ تازه‌ات را ببین.',
        '/(app)/(tabs)/today',
        { type: 'date', at: moment.toISOString() },
      ),
    ];
  });
}

/**
 * Needs distinct weekdays: their number decides between daily and weekly, and each gives its own
 * id, such as `pill-3`. An empty list plans nothing, even when the reminder is on.
 */
function medicationReminders(
  key: string,
  setting: MedicationReminder,
  title: string,
  body: string,
): LocalNotification[] {
  if (!setting.enabled) return [];
  const remind = (id: string, trigger: LocalTrigger) =>
    reminder(id, title, body, '/(app)/(tabs)/today', trigger);
  // A full week takes one daily notification in place of seven weekly ones.
  if (setting.days.length === 7) return [remind(key, { type: 'daily', ...at(setting) })];
  return setting.days.map((day) =>
    remind(`${key}-${day}`, { type: 'weekly', weekday: nativeWeekday(day), ...at(setting) }),
  );
}

/** Everything that should ring from now on: the whole schedule, never a change to it. */
export function planReminders(basis: ReminderBasis): LocalNotification[] {
  const { discreet, pill, supplement } = basis.settings;
  const plan = [
    ...cycleReminders(basis),
    ...checkInReminder(basis),
    ...pregnancyWeekReminders(basis),
    ...medicationReminders(
      'pill',
      pill,
      'قرصت یادت نره',
      'یادآورت رسید؛ مصرف قرص را طبق برنامهٔ خودت پیگیری کن.',
    ),
    ...medicationReminders(
      'supplement',
      supplement,
      'مکملت یادت نره',
      'این همان ساعتی است که برای مکملت انتخاب کردی. طبق برنامهٔ خودت پیگیری‌اش کن.',
    ),
  ];
  // The discreet text is laid over the finished plan, so ids, triggers and target screens stay the
  // same. Overwriting also keeps the order of the fields, on which the repository's comparison
  // rests.
  return discreet ? plan.map((planned) => ({ ...planned, ...discreetText })) : plan;
}
