import { activitySymptoms } from 'domain/labels';
import { searchCategories, toggleLabel } from './vocabulary';

test.each([
  [['سفر', 'تست نگرفتم', 'دیرکرد پریود'], 'مثبت', ['سفر', 'دیرکرد پریود', 'مثبت']],
  [['مثبت', 'تست تخمک‌گذاری منفی'], 'مثبت', ['تست تخمک‌گذاری منفی']],
  [['مثبت'], 'تست تخمک‌گذاری منفی', ['مثبت', 'تست تخمک‌گذاری منفی']],
  [['مثبت'], 'دیرکرد پریود', ['مثبت', 'دیرکرد پریود']],
  [['لکه‌بینی', 'آرام'], 'لکه‌بینی', ['آرام']],
])('of one test a day keeps one result, of other labels all: %j and %s', (before, label, after) => {
  expect(toggleLabel(before, label)).toEqual(after);
});

test('a search leaves the labels that hold the text, and whole categories that are named so', () => {
  expect(searchCategories(' درد ').map(({ items }) => items)).toEqual([
    ['دل‌درد', 'حساسیت سینه', 'سردرد', 'کمردرد', 'درد شکم', 'درد مفصل'],
  ]);
  expect(searchCategories('بی خوابي').flatMap(({ items }) => items)).toEqual(['بی‌خوابی']);
  expect(searchCategories('حالت تهوع').flatMap(({ items }) => items)).toEqual(['تهوع']);
  expect(searchCategories('فعالیت').map(({ items }) => items)).toEqual([activitySymptoms]);
  expect(searchCategories('')).toHaveLength(9);
});
