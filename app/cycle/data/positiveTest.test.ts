import { emptyDailyEntry } from './dailyEntry';
import { positiveTest } from './positiveTest';

const log = (days: Record<string, string>) =>
  Object.entries(days).map(([date, label]) => ({ ...emptyDailyEntry(date), symptoms: [label] }));

test.each([
  [{ '2026-06-08': 'مثبت', '2026-06-09': 'خستگی' }, '2026-06-08'],
  [{ '2026-06-08': 'مثبت', '2026-06-09': 'منفی' }, undefined],
  [{ '2026-06-08': 'تست تخمک‌گذاری مثبت' }, undefined],
  // It told of the pregnancy before this period.
  [{ '2026-04-30': 'مثبت' }, undefined],
])('a pregnancy test counts since the last period: %p', (days, expected) => {
  expect(positiveTest(log(days), '2026-05-10')).toBe(expected);
});
