/*
 * Checks the planned schedule against fixed dates and a fixed starting moment, and the mending of
 * stored settings. The tests share a basis with the cycle reminders switched on, and each
 * overrides what it needs.
 */
import type { CyclePrediction } from 'domain/api/cycle';
import { planReminders, type ReminderBasis } from './planReminders';
import { defaultReminderSettings, normalizeReminderSettings } from './reminderSettings';

const prediction = {
  forecastStatus: 'available',
  periodStart: '2025-03-12',
  fertileWindow: { start: '2025-03-24', end: '2025-03-29' },
  ovulationDate: '2025-03-28',
} as CyclePrediction;

/**
 * The change is spread last, so a test that brings its own settings replaces these whole,
 * switched-on cycle reminders included. The settings are altered in place here and in the tests,
 * which needs a new object from each call of defaultReminderSettings.
 */
function basis(change: Partial<ReminderBasis> = {}): ReminderBasis {
  const settings = defaultReminderSettings();
  for (const setting of Object.values(settings.cycle)) setting.enabled = true;
  const since = new Date('2025-03-01T00:00:00Z');
  return { settings, prediction, experience: 'cycle', since, ...change };
}

const keysOf = (planned: ReturnType<typeof planReminders>) =>
  planned.map(({ id }) => id.replace('kelva-reminder:', ''));

// 09:00 in Tehran is 05:30 UTC. The first one falls on 10 March, the default two days before the
// period on the 12th.
test('cycle events ring once, at their hour in Tehran', () => {
  expect(planReminders(basis()).map(({ id, trigger }) => [id, trigger])).toEqual([
    ['kelva-reminder:period-soon', { type: 'date', at: '2025-03-10T05:30:00.000Z' }],
    ['kelva-reminder:period-start', { type: 'date', at: '2025-03-12T05:30:00.000Z' }],
    ['kelva-reminder:fertile-window', { type: 'date', at: '2025-03-24T05:30:00.000Z' }],
    ['kelva-reminder:ovulation', { type: 'date', at: '2025-03-28T05:30:00.000Z' }],
  ]);
});

// Ovulation is due at 05:30 UTC on the 28th. A moment equal to `since` counts as past; a minute
// earlier it is still to come, while the other three are over.
test.each([
  ['at its very moment', { since: new Date('2025-03-28T05:30:00Z') }, []],
  ['a minute before', { since: new Date('2025-03-28T05:29:00Z') }, ['ovulation']],
  ['in a pregnancy', { experience: 'pregnancy' as const }, []],
  ['without a forecast', { prediction: null }, []],
])('%s', (_when, change, keys) => {
  expect(keysOf(planReminders(basis(change)))).toEqual(keys);
});

test('pills ring daily or on their weekdays', () => {
  const settings = defaultReminderSettings();
  // Day 0 is Saturday, which the trigger calls 7; day 3 is Tuesday, and 3 in both counts. The
  // supplement keeps its full week and so becomes a single daily reminder.
  settings.pill = { ...settings.pill, enabled: true, days: [0, 3] };
  settings.supplement.enabled = true;
  const planned = planReminders(basis({ settings, experience: 'pregnancy' }));
  expect(planned.map(({ id, trigger }) => [id, trigger])).toEqual([
    ['kelva-reminder:pill-0', { type: 'weekly', weekday: 7, hour: 21, minute: 0 }],
    ['kelva-reminder:pill-3', { type: 'weekly', weekday: 3, hour: 21, minute: 0 }],
    ['kelva-reminder:supplement', { type: 'daily', hour: 9, minute: 0 }],
  ]);
  // Discreet unless she chose otherwise: the text says nothing, the way in stays.
  expect(new Set(planned.map(({ title }) => title))).toEqual(new Set(['کلوا']));
});

// From 4 January, week 8 begins on 1 March and week 42 on 25 October: weeks 8 to 42 make 35
// reminders. The expected dates are in local time, as the plan sets these hours on the phone's own
// clock.
test('each new week of a pregnancy rings at her hour, up to the 42nd', () => {
  const settings = defaultReminderSettings();
  settings.pregnancyWeek.enabled = true;
  const planned = planReminders(
    basis({ settings, experience: 'pregnancy', lastMenstrualPeriod: '2025-01-04' }),
  );
  const moments = planned.map(({ trigger }) => trigger.type === 'date' && new Date(trigger.at));
  expect(moments).toHaveLength(35);
  expect([moments[0], moments.at(-1)]).toEqual([
    new Date(2025, 2, 1, 10),
    new Date(2025, 9, 25, 10),
  ]);
});

// A bad value costs just itself: hour 24 falls back to 9 while minute 30 stays, and 8 days ahead
// gives way to the usual number. The weekdays lose duplicates, fractions, strings and numbers out
// of range, and come out sorted.
test('a stored record is mended field by field', () => {
  const stored = {
    periodSoonDays: 8,
    discreet: false,
    cycle: { periodSoon: { enabled: true, hour: 24, minute: 30 }, other: {} },
    pill: { days: [3, 1, 3, 9, -1, 2.5, '2'], pack: 5, kind: '' },
  };
  const usual = defaultReminderSettings();
  expect(normalizeReminderSettings(stored)).toEqual({
    ...usual,
    discreet: false,
    cycle: { ...usual.cycle, periodSoon: { enabled: true, hour: 9, minute: 30 } },
    pill: { ...usual.pill, kind: '', days: [1, 3] },
  });
  expect(normalizeReminderSettings(null)).toEqual(usual);
});
