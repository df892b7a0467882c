/*
 * Checks progress per mode; the total of 5 is the six steps without ask-assistant.
 */
import { starterProgress } from './starterProgress';

test.each([
  ['cycle', [], 0, 'آخرین پریودت را ثبت کن'],
  ['pregnancy', ['read-article', 'log-symptoms', 'log-period'], 2, 'حال امروزت را ثبت کن'],
  [
    'perimenopause',
    ['log-symptoms', 'check-in', 'view-report', 'read-article', 'set-reminder'],
    5,
    undefined,
  ],
] as const)('%s with %j done', (mode, done, completed, next) => {
  // The copy turns the readonly tuple into the mutable array the parameter asks for.
  expect(starterProgress(mode, [...done])).toEqual({ completed, total: 5, next });
});
