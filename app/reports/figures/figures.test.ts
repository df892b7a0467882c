/*
 * Checks the report's figures: cycle lengths, timing of complaints, mood stretches, pregnancy
 * weeks and Jalali months. Most dates are offsets from one fixed day, so expected results can be
 * worked out in plain day numbers. Small builders make the cycles and entries, and each test makes
 * its own data, so the tests can run in any order.
 */
import type { CycleHistoryItem } from 'domain/api/cycle';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { type CompletedCycle, completedCycles, cycleKeys, cycleStats } from './cycles';
import type { Entries } from './days';
import { monthlyDays } from './months';
import { beforePeriodPatterns, bestStretch, symptomTiming } from './patterns';
import { symptomsByTrimester, weightPerWeek } from './pregnancy';

const first = '2026-01-01';
/**
 * Offsets start at zero: a 28-day cycle from day(0) covers day(0) to day(27), and the next starts
 * on day(28).
 */
const day = (number: number) => addDateDays(first, number);

/**
 * Passing 0 period days makes `periodLength` null, which keeps the cycle in the length figures but
 * out of the period ones.
 */
const past = (start: DateKey, length: number, periodDays = 5): CompletedCycle => ({
  start,
  length,
  periodDays,
  periodLength: periodDays || null,
  current: false,
  leftOut: null,
  nextPeriod: addDateDays(start, length),
});
const current = (start: DateKey, elapsed: number): CycleHistoryItem => ({
  start,
  elapsed,
  periodDays: 5,
  periodLength: 5,
  current: true,
  nextPeriod: null,
});

/** Days with what was logged on them. */
const logged = (log: Record<number, string[]>): Entries =>
  new Map(
    Object.entries(log).map(([number, symptoms]) => {
      // Object.entries gives the keys as text, hence Number. It also lists whole-number keys in
      // ascending order, so the map is oldest first however the log was written.
      const date = day(Number(number));
      return [date, { ...emptyDailyEntry(date), symptoms }];
    }),
  );

test('the newest whole cycles come oldest first, the running one ends today', () => {
  // History is newest first, as completedCycles expects: it skips the running cycle, takes days 60
  // and 30, then reverses them.
  const history = [current(day(90), 12), past(day(60), 30), past(day(30), 30), past(day(0), 30)];
  expect(completedCycles(history, 2).map(({ start }) => start)).toEqual([day(30), day(60)]);
  // Day 90 to day 99 is 10 days, fewer than the 12 elapsed, and the smaller number wins.
  expect(cycleKeys(current(day(90), 12), day(99))).toHaveLength(10);
});

test('lengths are averaged with a half going up, over what counts alone', () => {
  const forgotten: CompletedCycle = { ...past(day(57), 214), leftOut: 'unusual_interval' };
  // 28 and 29 average 28.5, which rounds to 29. The 214-day cycle is left out, so the maximum
  // stays 29, and only the second cycle has a period length.
  const stats = cycleStats([past(day(0), 28, 0), past(day(28), 29, 4), forgotten]);
  expect(stats).toMatchObject({
    count: 2,
    averageLength: 29,
    maxLength: 29,
    period: { count: 1, average: 4 },
  });
  expect(cycleStats([forgotten])).toBeUndefined();
});

test('a complaint belongs to the days before the period only once the cycle is whole', () => {
  // Days 25 to 27 are the last three of a 28-day cycle. In a running cycle the same days prove
  // nothing yet, as its end isn't known.
  const entries = logged({ 25: ['سردرد'], 26: ['سردرد'], 27: ['سردرد'] });
  expect(symptomTiming([past(first, 28)], entries, 'سردرد', day(40))).toBe('beforePeriod');
  expect(symptomTiming([current(first, 28)], entries, 'سردرد', day(27))).toBeUndefined();
});

// The optional fourth value is the cycle's length, 28 unless given; the case without a period
// needs 158 to hold day 120.
test.each([
  ['on a single day', [9], undefined],
  ['on every second day', [1, 3, 5, 7, 9, 11, 13, 15, 17, 19, 21, 23, 25, 27], undefined],
  ['in the middle alone', [12, 13, 14], 'rest'],
  ['in months without a period', [40, 80, 120], undefined, 158],
  ['most of all with the period', [0, 1, 2, 14], 'period'],
])('a complaint %s', (_name, days, timing, length = 28) => {
  const entries = logged(Object.fromEntries(days.map((number) => [number, ['سردرد']])));
  expect(symptomTiming([past(first, length)], entries, 'سردرد', day(200))).toBe(timing);
});

test('a pattern needs half of the cycles, and days that stand out', () => {
  // Days 27 and 55 end the first two cycles, so the headache is in 2 of 3 and the other label in 1
  // of 3, below half. Two more empty cycles make it 2 of 5, which fails too. A single cycle gives
  // no pattern, even at 1 of 1.
  const entries = logged({ 27: ['سردرد'], 55: ['سردرد', 'جوش'] });
  const cycles = [past(day(0), 28), past(day(28), 28), past(day(56), 28)];
  expect(beforePeriodPatterns(cycles, entries)).toEqual([{ label: 'سردرد', cycles: 2, of: 3 }]);
  expect(beforePeriodPatterns(cycles.slice(0, 1), entries)).toEqual([]);
  const five = [...cycles, past(day(84), 28), past(day(112), 28)];
  expect(beforePeriodPatterns(five, entries)).toEqual([]);
  // Logged on all 84 days of the three cycles, the complaint has no days that stand out.
  const always = logged(
    Object.fromEntries(Array.from({ length: 84 }, (_, key) => [key, ['سردرد']])),
  );
  expect(beforePeriodPatterns(cycles, always)).toEqual([]);
});

test('the best stretch is the first of the highest mean', () => {
  // Positions count from 1, so 1 to 5 are the values 1, null, 1, null and 0.5. Flat series, all 0
  // or all 1, have no best stretch.
  expect(bestStretch([1, null, 1, null, 0.5, 0, 0])).toEqual({ from: 1, to: 5 });
  expect(bestStretch([0, 0, 0, 0, 0])).toBeUndefined();
  expect(bestStretch(Array(26).fill(1))).toBeUndefined();
});

test('weights after week 40 count to it, the latest wins', () => {
  const weighed = (number: number, weightKg: number) =>
    [day(number), { ...emptyDailyEntry(day(number)), weightKg }] as const;
  // Day 286 is in week 40 and day 300 in week 42, which is counted to week 40, where the later 71
  // replaces 70. The 41 places are weeks 0 to 40.
  const weeks = weightPerWeek(new Map([weighed(286, 70), weighed(300, 71)]), first);
  expect(weeks).toHaveLength(41);
  expect(weeks[40]).toBe(71);
});

test('complaints are counted in their trimester', () => {
  // Day 97 is 13 weeks and 6 days, the end of the first trimester; 98 opens the second and 196, at
  // 28 weeks, is in the third. Day 302, past 43 weeks, isn't counted.
  const entries = logged({ 97: ['تهوع'], 98: ['تهوع'], 196: ['تهوع'], 302: ['تهوع'] });
  expect(symptomsByTrimester(entries, first)).toEqual([{ label: 'تهوع', counts: [1, 1, 1] }]);
});

test('months are Jalali ones and may reach into the year before', () => {
  const entries = new Map(
    ['2026-03-20', '2026-03-21'].map((date) => [
      date,
      { ...emptyDailyEntry(date), symptoms: ['سردرد'] },
    ]),
  );
  // The two neighbouring dates fall on either side of the Jalali new year. A month without the
  // complaint stays in the list with 0.
  expect(monthlyDays(entries, ['سردرد'], '2026-03-25', 3)).toEqual([
    { label: 'بهمن', days: 0 },
    { label: 'اسفند', days: 1 },
    { label: 'فروردین', days: 1 },
  ]);
});
