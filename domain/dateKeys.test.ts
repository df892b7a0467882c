/*
 * Checks the day arithmetic that the rest of the domain counts on: today in Tehran, the strict
 * form of keys, and the sums and weeks built on them. Expected days are written out as literals
 * rather than computed with the functions under test. Helpers that take a moment get one at local
 * noon, so they read the intended day in whatever zone the tests run.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  addDateDays,
  dateDay,
  dateFromDay,
  daysBetween,
  daysUntilNextPeriod,
  parseISODate,
  pregnancyWeek,
  tehranDateKey,
  weekIndexOf,
  weekOf,
  weeksAround,
} from './dateKeys';

const noon = (key: string) => parseISODate(key) as Date;

test('the day changes at midnight in Tehran, wherever the clock stands', () => {
  const { TZ } = process.env;
  for (const zone of ['Asia/Tehran', 'America/St_Johns', 'UTC']) {
    process.env.TZ = zone;
    // 20:29:59 UTC is 23:59:59 in Tehran, one second before the day changes.
    assert.equal(tehranDateKey(new Date('2024-01-10T20:29:59Z')), '2024-01-10', zone);
    assert.equal(tehranDateKey(new Date('2024-01-10T20:30:00Z')), '2024-01-11', zone);
    // Summer time, which Iran had until 2022.
    assert.equal(tehranDateKey(new Date('2022-08-10T19:30:00Z')), '2022-08-11', zone);
  }
  process.env.TZ = TZ ?? '';
});

test('a phone with an old table of time zones has the same today', (t) => {
  const oldTable = () => assert.fail('The table was asked');
  // Any call to the formatter fails the test: after the end of summer time the day must come from
  // the fixed offset alone. An hour of summer time would turn 23:59 into the 11th.
  t.mock.method(Intl.DateTimeFormat.prototype, 'formatToParts', oldTable);
  assert.equal(tehranDateKey(new Date('2026-07-10T20:29:00Z')), '2026-07-10');
});

test('only real days in full form are keys', () => {
  const wrong = ['2023-02-29', '2024-13-01', '2024-04-31', '2024-4-05', '2024-04-05 ', '', null];
  for (const text of wrong) {
    assert.equal(dateDay(text), null, `${text}`);
    assert.equal(parseISODate(text), null, `${text}`);
  }
  assert.equal(dateDay('1970-01-02'), 1);
  const leapDay = noon('2024-02-29');
  // Months count from 0, so 1 is February.
  assert.deepEqual([leapDay.getMonth(), leapDay.getDate(), leapDay.getHours()], [1, 29, 12]);
});

test('day arithmetic crosses months, years and leap days both ways', () => {
  assert.equal(addDateDays('2024-02-28', 1), '2024-02-29');
  assert.equal(addDateDays('2023-02-28', 1), '2023-03-01');
  assert.equal(addDateDays('2024-03-01', -1), '2024-02-29');
  assert.equal(addDateDays('2024-12-31', 1), '2025-01-01');
  assert.equal(daysBetween('2024-03-01', '2024-02-28'), -2);
  // The days run from the 15th to the 26th century, within years of four digits, which the key's
  // form requires.
  for (let day = -200_000; day < 200_000; day += 97) assert.equal(dateDay(dateFromDay(day)), day);
});

test('bad input fails by code, the count first', () => {
  assert.throws(() => addDateDays('2024-02-30', 1.5), { message: 'INVALID_DAY_COUNT' });
  assert.throws(() => addDateDays('2024-02-30', 1), { message: 'INVALID_DATE' });
  assert.throws(() => daysBetween('2024-01-01', 'today'), { message: 'INVALID_DATE' });
});

test('pregnancy weeks are completed weeks', () => {
  const today = noon('2024-03-20');
  // Elapsed days are -1, 0, 6 and 7: the first week is complete only on the seventh day.
  const weeks = ['2024-03-21', '2024-03-20', '2024-03-14', '2024-03-13', null].map((anchor) =>
    pregnancyWeek(anchor, today),
  );
  assert.deepEqual(weeks, [null, 0, 0, 1, null]);
});

test('days until the next period go below zero once it is late', () => {
  const today = noon('2024-03-31');
  // 2024-03-01 plus 28 days is 2024-03-29, two days before today.
  assert.equal(daysUntilNextPeriod('2024-03-01', 28, today), -2);
  assert.equal(daysUntilNextPeriod('2024-03-01', 366, today), null);
  assert.equal(daysUntilNextPeriod('2024-04-01', 28, today), null);
});

test('weeks begin on Saturday', () => {
  const friday = noon('2024-03-22');
  const days = weekOf(friday).map((date) => date.getDate());
  assert.deepEqual(days, [16, 17, 18, 19, 20, 21, 22]);
  const weeks = weeksAround(friday);
  assert.equal(weeks.length, 17);
  assert.deepEqual(weeks[12], weekOf(friday));
  // 2024-04-06 opens the third week after the reference, so its index is 12 + 3 = 15.
  assert.deepEqual(weeks[weekIndexOf(noon('2024-04-06'), friday)], weekOf(noon('2024-04-06')));
});
