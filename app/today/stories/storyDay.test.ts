/*
 * Checks how storyDay places a date in a cycle, and what the window, kicker and symptom helpers
 * make of that place. All dates are offsets from one fixed today, so the expected numbers can be
 * worked out by hand.
 */
import type { CyclePrediction } from 'domain/api/cycle';
import { addDateDays } from 'domain/dateKeys';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { dayKicker, matchingWindow, recurringSymptoms, storyDay } from './storyDay';

const today = '2026-06-10';
const from = (days: number) => addDateDays(today, days);

/** She is on day 11 of 28; ovulation is three days away. */
const prediction = {
  estimatedLength: 28,
  periodStart: from(18),
  phaseSource: 'calendar',
  ovulationDate: from(3),
} as CyclePrediction;
/**
 * Unsorted and with one start twice, since storyDay has to cope with both.
 */
const starts = [from(-10), from(-38), from(-10)];

// Each place is cycle day, days since ovulation and days since the next period. For day 20 the
// estimated period on day 18 starts a new cycle: cycle day 3, ovulation moved from day 3 to 31,
// next period on day 46.
test.each([
  ['today', 0, [11, -3, -18]],
  ['a day of a finished cycle', -28, [11, undefined, -18]],
  ['a day before all that is recorded', -60, [undefined, undefined, undefined]],
  ['a day of the next cycle', 20, [3, -11, -26]],
  ['a day of the cycle after it', 48, [3, -11, -26]],
])('%s lies in her cycle', (_name, days, place) => {
  const { cycleDay, ovulation, nextPeriod } = storyDay({
    date: from(days),
    today,
    starts,
    prediction,
  });
  expect([cycleDay, ovulation, nextPeriod]).toEqual(place);
});

// The estimate has passed, so no new cycle is assumed: eleven days after the start on day -10 is
// still cycle day 12.
test('while the period is late, the days of its cycle count on', () => {
  const late = { ...prediction, periodStart: from(-2) };
  expect(storyDay({ date: from(1), today, starts, prediction: late })).toMatchObject({
    cycleDay: 12,
    nextPeriod: 3,
  });
});

// Inside the range the count stops at 0 once the estimate is reached. After its end on day 2 it
// runs from the estimate again: day 3 is 4 days past day -1, which lies outside the window.
test('a period is late only after the last day on which it may begin', () => {
  const window = { start: from(-4), end: from(2), kind: 'historical_range' } as const;
  const due = { ...prediction, periodStart: from(-1), window };
  const near = { anchor: 'nextPeriod', from: -3, to: 0 } as const;
  const told = [-2, -1, 0, 3].map((days) => {
    const day = storyDay({ date: from(days), today, starts, prediction: due });
    return [day.nextPeriod, dayKicker(matchingWindow([near], day), day)?.text];
  });
  expect(told).toEqual([
    [-1, '1 روز تا پریود'],
    [0, 'پریود همین روزها'],
    [0, 'پریود همین روزها'],
    [4, undefined],
  ]);
});

// Both windows match cycle day 26, three days before the period; their widths are 8 and 3.
test('the narrowest window names the day', () => {
  const day = storyDay({ date: from(15), today, starts, prediction });
  const wide = { anchor: 'cycleDay', from: 20, to: 28 } as const;
  const narrow = { anchor: 'nextPeriod', from: -4, to: -1 } as const;
  expect(matchingWindow([wide, narrow], day)).toBe(narrow);
  expect(dayKicker(narrow, day)).toEqual({ text: '3 روز تا پریود', estimated: true });
  expect(dayKicker(wide, day)).toEqual({ text: 'روز 26 چرخه', estimated: true });
});

// Around day 12 the days 11 to 13 count. The first label falls there in two cycles, the second in
// only one, as its day 14 is too far off.
test('what came back around this day of the cycle in two cycles is a pattern', () => {
  const past = [-94, -66, -38, -10].map(from);
  const logged = [
    [0, 11, 'سردرد'],
    [1, 13, 'سردرد'],
    [1, 12, 'نفخ'],
    [2, 14, 'نفخ'],
  ] as const;
  const entries = logged.map(([cycle, day, label]) => ({
    ...emptyDailyEntry(addDateDays(past[cycle] ?? today, day - 1)),
    symptoms: [label],
  }));
  expect(recurringSymptoms(entries, past, 12, from(-10))).toEqual(['سردرد']);
});
