import type { CyclePrediction, CycleSnapshot } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { snapshotDay } from './cycleDays';
import {
  cycleWheelLength,
  estimatedBleedingDays,
  estimatedPeriodDays,
  periodGapDays,
  shouldAskPeriodConfirmation,
} from './periodEstimates';
import { PMS_LABEL, pmsFromPrediction, pmsSnapshot } from './pms';
import { phaseLimitation } from './predictionTexts';

/** Days of June 2026. */
const june = (day: number) => `2026-06-${String(day).padStart(2, '0')}`;
const days = (...numbers: number[]) => numbers.map(june);

const snapshot = ({ prediction, ...given }: Parameters<typeof cycleSnapshot>[0] = {}) =>
  cycleSnapshot({
    usualPeriodLength: 5,
    ...given,
    prediction: { anchorStart: june(10), generatedOn: june(12), ...prediction },
  });

test.each([
  [28, 35, 35],
  [120, 5, 90],
  [28, 91, null],
  [1, 1, 2],
  [null, 5, null],
])('a cycle of %s days on day %s has a dial of %s', (estimatedLength, cycleDay, length) => {
  expect(cycleWheelLength(snapshot({ prediction: { estimatedLength, cycleDay } }))).toBe(length);
});

test('what is left of this period and the days of the next are estimated', () => {
  const logged = snapshot({ periodDays: days(10, 11), prediction: { periodStart: june(28) } });
  expect(estimatedPeriodDays(logged, june(12))).toEqual(days(12, 13, 14));
  expect(estimatedPeriodDays(logged, june(16))).toEqual([]);
  expect(estimatedPeriodDays(snapshot(), june(10))).toEqual(days(11, 12, 13, 14));
  expect(estimatedBleedingDays(logged, june(14))).toEqual([
    ...days(14, 28, 29, 30),
    '2026-07-01',
    '2026-07-02',
  ]);
  for (const usualPeriodLength of [undefined, 4.5, 16])
    expect(estimatedBleedingDays({ ...logged, usualPeriodLength }, june(12))).toEqual([]);
  const unsure = {
    ...logged,
    prediction: { ...logged.prediction, forecastStatus: 'insufficient_data' as const },
  };
  expect(estimatedBleedingDays(unsure, june(12))).toEqual(days(12, 13, 14));
});

test('a gap lies within one recorded period, and never in a pregnancy', () => {
  const episodes = [
    { start: june(1), end: june(4) },
    { start: june(6), end: june(10) },
  ];
  const given = { periodDays: days(1, 2, 4, 6, 10), episodes };
  expect(periodGapDays(snapshot(given))).toEqual(days(3, 7, 8, 9));
  // Blood in the middle of the cycle that she calls the same period.
  const later = { ...given, periodDays: days(1, 2, 4, 6, 8, 14), episodes: [{ start: june(1) }] };
  expect(periodGapDays(snapshot(later))).toEqual(days(3, 5, 7));
  const periodBlockedRanges = [{ start: june(8), end: null }];
  expect(periodGapDays(snapshot({ ...given, periodBlockedRanges }))).toEqual(days(3, 7));
});

test('a period that still runs has no hole up to today', () => {
  const gaps = (today: number) => {
    const prediction = { anchorStart: june(10), generatedOn: june(today) };
    const episodes = [{ start: june(10) }];
    return periodGapDays(snapshot({ periodDays: days(10), episodes, prediction }));
  };
  expect([gaps(10), gaps(13), gaps(16)]).toEqual([[], days(11, 12), []]);
});

test('a day counts from the latest start, and not beyond its cycle or into a pregnancy', () => {
  const episodes = [{ start: june(1) }, { start: june(10) }];
  const counted = (of: CycleSnapshot) =>
    [june(9), june(10), june(13), '2026-05-31'].map((day) => snapshotDay(of, day));
  expect(counted(snapshot({ episodes }))).toEqual([9, 1, 4, null]);
  expect(counted(snapshot({ episodes, prediction: { anchorStart: null } }))).toEqual([
    9,
    1,
    null,
    null,
  ]);
  const periodBlockedRanges = [{ start: june(5), end: june(7) }];
  expect(counted(snapshot({ episodes, periodBlockedRanges }))).toEqual([null, 1, 4, null]);
  const life = { stage: 'bleedingAfterTest', since: june(10) } as const;
  expect(counted(snapshot({ episodes, life }))).toEqual([9, null, null, null]);
});

test('she is asked for a new period once its time has come, and then not for a week', () => {
  const asks = (prediction: Partial<CyclePrediction>, lastConfirmationThrough?: string) =>
    shouldAskPeriodConfirmation(snapshot({ prediction, lastConfirmationThrough }));
  const window = (end: number) => ({
    start: june(9),
    end: june(end),
    kind: 'historical_range' as const,
  });
  const due = { periodStart: june(11) };
  expect([
    asks(due),
    asks({ ...due, window: window(13) }),
    asks({ periodStart: june(13), window: window(14) }),
  ]).toEqual([true, true, false]);
  expect([asks(due, june(6)), asks(due, june(5))]).toEqual([false, true]);
  expect(asks({})).toBe(false);
});

test('PMS: what she marked is recorded, the rest of the window estimated', () => {
  const marked = (day: number): DailyEntry => ({
    ...emptyDailyEntry(june(day)),
    symptoms: [PMS_LABEL],
  });
  const entries = [23, 19, 30].map(marked);
  const prediction = {
    pmsWindow: { start: june(20), end: june(26) },
    source: 'history',
    phaseReasonCodes: ['variable_cycle'],
  } as const;
  const today = june(22);
  expect(
    pmsFromPrediction(
      entries,
      snapshot({ periodDays: [june(26)], prediction: { ...prediction, phaseReasonCodes: [] } }),
      june(25),
    ),
  ).toMatchObject({
    recorded: days(19, 23),
    estimated: days(25),
  });
  const without = pmsFromPrediction(
    entries,
    snapshot({
      prediction: { ...prediction, phaseReasonCodes: ['variable_cycle'], pmsWindow: null },
    }),
    today,
  );
  expect(without).toEqual({
    recorded: days(19),
    estimated: [],
    sourceCycle: null,
    source: 'none',
    reasonCodes: ['variable_cycle'],
  });

  const cycle = { start: june(1), current: true, length: 28, periodDays: 5, nextPeriod: null };
  const preview = (change: object) => pmsSnapshot([], [{ ...cycle, ...change }], june(2)).estimated;
  expect(preview({})).toEqual(days(22, 23, 24, 25, 26, 27, 28));
  expect(preview({ periodDays: 24, nextPeriod: june(29) })).toEqual(days(25, 26, 27, 28));
  for (const wrong of [
    { length: 0 },
    { periodDays: 28 },
    { nextPeriod: june(28) },
    { start: june(3) },
    { length: 1 },
  ])
    expect(preview(wrong)).toEqual([]);
});

test('the first reason in order explains why phases are missing', () => {
  expect(phaseLimitation(['variable_cycle', 'outside_calendar_range'])).toMatch(/این طول چرخه/);
  expect(phaseLimitation(['period_prediction_unavailable'])).toBe(phaseLimitation());
});
