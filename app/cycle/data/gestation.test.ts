import type { AccountContext } from 'domain/api/account';
import { addDateDays } from 'domain/dateKeys';
import { pregnancyGrowth } from '@/modes/pregnancy/growth';
import { gestationOn } from './gestation';

const today = '2026-06-10';

test.each([
  ['today', 0, { dated: true, current: { week: 0, extra: 0, dueLabel: '26 اسفند' } }],
  ['a week and a day ago', 8, { current: { week: 1, extra: 1 } }],
  ['the day before the due date', 279, { due: false, current: { week: 39, extra: 6 } }],
  ['the due date', 280, { due: true, current: { week: 40, extra: 0 } }],
  ['the last day that can be', 301, { due: true, current: { week: 43, extra: 0 } }],
  ['too long ago', 302, { dated: true, due: true, current: undefined }],
  ['tomorrow', -1, { dated: true, due: false }],
])('a pregnancy counted from %s', (_name, ago, expected) => {
  const pregnancyDating = { method: 'lmp', date: addDateDays(today, -ago) };
  const context = { mode: 'pregnancy', pregnancyDating } as AccountContext;
  expect(gestationOn(today, context)).toMatchObject(expected);
  expect(gestationOn(today, { ...context, mode: 'ttc' })).toEqual({ dated: false, due: false });
});

test.each([
  // week, whose words, whose picture, trimester
  [Number.NaN, 1, 4, 0],
  [3, 3, 4, 0],
  [7.9, 6, 6, 0],
  [13, 12, 12, 0],
  [14, 12, 12, 1],
  [28, 28, 28, 2],
  [44, 36, 36, 2],
])('what is told of week %p', (week, content, artwork, trimester) => {
  const growth = pregnancyGrowth(week);
  expect([growth.content.from, growth.artwork.from, growth.trimester]).toEqual([
    content,
    artwork,
    trimester,
  ]);
});
