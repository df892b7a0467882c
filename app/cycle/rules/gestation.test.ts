import { addDateDays } from 'domain/dateKeys';
import { pregnancyProgress } from './gestation';

const today = '2026-06-10';

test.each([
  [0, { week: 0, extra: 0, due: '2027-03-17' }],
  [8, { week: 1, extra: 1 }],
  [279, { week: 39, extra: 6, left: 1 }],
  [280, { week: 40, left: 0, trimester: 2 }],
  [301, { week: 43, left: -21 }],
])('day %i of a pregnancy', (days, expected) => {
  expect(pregnancyProgress(addDateDays(today, -days), today)).toMatchObject(expected);
});

test('a pregnancy that cannot be running is told from one without a date', () => {
  expect(pregnancyProgress(addDateDays(today, -302), today)).toBe('over');
  expect(pregnancyProgress(addDateDays(today, 1), today)).toBe('ahead');
  expect(pregnancyProgress(undefined, today)).toBe('undated');
});
