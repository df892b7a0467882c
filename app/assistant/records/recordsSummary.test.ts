/*
 * Checks how entries and period days are counted within a range, and when the previous cycle may
 * be used as one.
 */
import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { lastCompleteCycle, recordsNote, summarizeRecords } from './recordsSummary';

const day = (date: string, entry: Partial<DailyEntry> = {}): DailyEntry => ({
  date,
  symptoms: [],
  note: '',
  waterGlasses: 0,
  medications: [],
  ...entry,
});

test('a summary counts days, not entries, and leaves empty ones out', () => {
  const entries = [
    day('2026-03-03', { symptoms: ['سردرد'] }),
    day('2026-03-04', { symptoms: ['نفخ', 'سردرد', 'سردرد'] }),
    day('2026-03-05', { symptoms: ['نفخ', 'آرام'] }),
    day('2026-03-06', { note: '  ' }),
    day('2026-03-10', { symptoms: ['آرام', 'سردرد', 'جوش', 'جوش'] }),
  ];
  // Seven days ending on 10 March begin on the 4th, so the 3rd drops out. The 4th, 5th and 10th
  // have symptoms and the 8th is a period day, which makes four; the 6th holds only a blank note.
  const summary = summarizeRecords(
    entries,
    ['2026-03-03', '2026-03-04', '2026-03-08'],
    '2026-03-10',
    7,
  );
  expect(summary).toMatchObject({ start: '2026-03-04', days: 7, recordedDays: 4, periodDays: 2 });
  expect(summary.symptoms.map(({ label, count }) => `${label} ${count}`)).toEqual([
    'آرام 2',
    'سردرد 2',
    'نفخ 2',
    'جوش 1',
  ]);
  expect(recordsNote(summary)).toContain('13 اسفند 1404 تا 19 اسفند 1404\n\nاز 7 روز، در 4 روز');
});

test('the last whole cycle needs no confirmation unless it was left out', () => {
  const past = { start: '2026-01-01', nextPeriod: '2026-01-29', current: false, length: 28 };
  // `parts` overrides the past cycle, and `current` moves the start of the running one, which
  // opens a gap when it no longer equals `nextPeriod`.
  const found = (parts: object, current = '2026-01-29') =>
    lastCompleteCycle([
      { start: current, current: true },
      { ...past, leftOut: null, ...parts },
    ] as CycleHistoryItem[]);
  expect(found({})).toEqual({ end: '2026-01-28', days: 28 });
  expect(found({ leftOut: 'unusual_interval' })).toBeUndefined();
  expect(found({}, '2026-12-01')).toBeUndefined();
});
