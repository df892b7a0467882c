import type { CyclePrediction } from 'domain/api/cycle';
import { addDateDays } from 'domain/dateKeys';
import { fertileCountdown } from './fertileCountdown';

const start = '2026-11-01';
const day = (number: number) => addDateDays(start, number - 1);

test.each([
  [5, 7, 'روز تا پنجرهٔ باروری'],
  [14, 3, 'روز از پنجرهٔ باروری 6 روزه'],
  [20, 9, 'روز تا پریود بعدی'],
  [29, 29, 'روز از چرخهٔ جاری، پریود بعدی همین روزها'],
  [31, 31, 'روز از چرخهٔ جاری'],
])('on cycle day %i', (cycleDay, value, unit) => {
  const prediction = {
    cycleDay,
    fertileWindow: { start: day(12), end: day(17) },
    periodStart: day(29),
  } as CyclePrediction;
  expect(fertileCountdown({ prediction }, day(cycleDay))).toEqual({ value, unit });
});
