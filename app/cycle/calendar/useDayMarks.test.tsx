/*
 * Tests the day marks through the sentence that is spoken for a day, so that the hook, the look
 * and the words are checked together. One snapshot puts recorded days, a gap, a fertile window and
 * a forecast close to each other or on top of each other. The tests then change the filters and
 * compare the sentences.
 */
import { renderHook } from '@testing-library/react-native';
import { defaultCalendarFilters } from '@/cycle/calendar/filters/calendarFilters';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { dayLook, spokenDay } from './timeline/dayLook';
import { useDayMarks } from './useDayMarks';

const june = (day: number) => `2026-06-${String(day).padStart(2, '0')}`;

// Periods on the 1st and 3rd, and from the 10th; the forecast is put where its marks meet others.
const snapshot = cycleSnapshot({
  periodDays: [1, 3, 10].map(june),
  episodes: [{ start: june(1), end: june(3) }, { start: june(10) }],
  usualPeriodLength: 3,
  prediction: {
    anchorStart: june(10),
    generatedOn: june(10),
    periodStart: june(20),
    window: { start: june(20), end: june(21), kind: 'historical_range' },
    ovulationDate: june(12),
    fertileWindow: { start: june(2), end: june(12) },
  },
});
/**
 * The 9th also lies in the fertile window, so it shows that PMS and symptoms are added to the kind
 * of a day and do not replace it.
 */
const pms = { recorded: [june(9)], estimated: [june(19)] } as never;
const entries = [{ ...emptyDailyEntry(june(9)), symptoms: ['نفخ'] }];

function said(filters: Partial<typeof defaultCalendarFilters> = {}) {
  const { result } = renderHook(() =>
    useDayMarks({
      snapshot,
      pms,
      entries,
      filters: { ...defaultCalendarFilters, symptoms: ['نفخ'], ...filters },
      today: june(10),
    }),
  );
  // The date is left empty, so the sentences hold nothing but the marks; this is why today's has
  // two commas in a row.
  return (...days: number[]) =>
    days.map((day) => spokenDay('', dayLook(june(day), june(10), result.current)));
}

// The fertile window runs from the 2nd to the 12th, yet the 2nd is told as a gap and the 10th as a
// period. The 11th has no cycle day, being after today.
test('what is recorded comes before ovulation, fertile days and estimates', () => {
  expect(said()(1, 2, 4, 9, 10, 11, 12, 19, 20, 21, 22, 23)).toEqual([
    '، پریود ثبت‌شده، روز 1 چرخه',
    '، بازهٔ پریود، ثبت‌نشده، روز 2 چرخه',
    '، بازهٔ باروری تخمینی، روز 4 چرخه',
    '، بازهٔ باروری تخمینی، روز 9 چرخه، PMS ثبت‌شده، علائم ثبت‌شده: نفخ',
    'امروز، ، پریود ثبت‌شده، روز 1 چرخه',
    '، بازهٔ باروری تخمینی',
    '، تخمک‌گذاری تخمینی',
    '، PMS تخمینی',
    '، پریود تخمینی',
    '، پریود تخمینی',
    '، پریود تخمینی',
    '',
  ]);
});

test('without estimates, all that she recorded stays', () => {
  expect(said({ showPredictions: false })(2, 9, 10, 12, 19, 20)).toEqual([
    '، بازهٔ پریود، ثبت‌نشده، روز 2 چرخه',
    '، روز 9 چرخه، PMS ثبت‌شده، علائم ثبت‌شده: نفخ',
    'امروز، ، پریود ثبت‌شده، روز 1 چرخه',
    '',
    '',
    '',
  ]);
  // With ovulation hidden, the 12th falls back to the fertile window around it.
  expect(said({ showPms: false, showCycleDays: false, showOvulation: false })(9, 12)).toEqual([
    '، بازهٔ باروری تخمینی، علائم ثبت‌شده: نفخ',
    '، بازهٔ باروری تخمینی',
  ]);
});
