import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDateDays, parseISODate } from './dateKeys';
import {
  addJalaliMonths,
  daysOfJalaliMonth,
  formatJalali,
  formatPastDate,
  isoDateLocal,
  jalaliYear,
  startOfJalaliYear,
  weekdayColumn,
} from './jalali';

const noon = (key: string) => parseISODate(key) as Date;

test('a day is written with Persian names and Latin digits', () => {
  const cases = [
    [undefined, '12 مرداد 1403'],
    ['yyyy-MM', '1403-05'],
    ['EEEE، d MMMM', 'جمعه، 12 مرداد'],
    ['d MMMM، HH:mm', '12 مرداد، 12:00'],
  ] as const;
  for (const [pattern, text] of cases)
    assert.equal(formatJalali(noon('2024-08-02'), pattern), text);
});

test('only a day long past needs its year', () => {
  const today = '2026-03-25';
  assert.deepEqual(
    ['2026-03-20', '2025-06-10', '2016-05-22'].map((day) => formatPastDate(day, today)),
    ['29 اسفند', '20 خرداد', '2 خرداد 1395'],
  );
});

test('months have their days and begin in their column', () => {
  const cases = [
    { first: '2025-03-21', days: 31, column: 6 },
    { first: '2025-08-23', days: 31, column: 0 },
    { first: '2026-02-20', days: 29, column: 6 },
    // A leap year.
    { first: '2025-02-19', days: 30, column: 4 },
  ];
  for (const { first, days, column } of cases) {
    const month = daysOfJalaliMonth(noon(addDateDays(first, days - 1)));
    assert.deepEqual(
      month.map(isoDateLocal),
      Array.from({ length: days }, (_, index) => addDateDays(first, index)),
    );
    assert.equal(weekdayColumn(month[0] as Date), column);
  }
});

test('months and years are counted in the Jalali calendar', () => {
  const lastDay = noon('2026-03-20');
  assert.equal(jalaliYear(lastDay), 1404);
  assert.equal(isoDateLocal(startOfJalaliYear(lastDay)), '2025-03-21');
  assert.equal(isoDateLocal(addJalaliMonths(noon('2025-09-22'), 1)), '2025-10-22');
});
