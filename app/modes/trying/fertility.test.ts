import { emptyDailyEntry } from '@/diary/dailyEntry';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { ovulationCountdown, windowBars } from './fertileWindow';
import { weekSignals } from './weekSignals';

test.each([
  // end of a window that starts on the 5th, bars, the last one's day
  ['2026-06-07', 5, '2026-06-08'],
  ['2026-06-14', 12, '2026-06-15'],
  ['2026-06-16', 12, '2026-06-15'],
  ['2026-02-30', 0, undefined],
])('a fertile window until %s is drawn as %i days', (end, count, last) => {
  const bars = windowBars({
    fertileWindow: { start: '2026-06-05', end },
    ovulationDate: '2026-06-06',
  });
  expect(bars).toHaveLength(count);
  expect(bars.at(-1)?.day).toBe(last);
  expect(bars.slice(0, 3).map(({ kind }) => kind)).toEqual(
    count ? ['outside', 'fertile', 'ovulation'] : [],
  );
});

test('ovulation is counted down until it has passed', () => {
  const on = (day: string) => ovulationCountdown('2026-06-10', day);
  expect([on('2026-06-09'), on('2026-06-10'), on('2026-06-11')]).toEqual([
    'تخمک‌گذاری تخمینی: 1 روز دیگر',
    'تخمک‌گذاری تخمینی: امروز',
    undefined,
  ]);
});

test('the week shows what she logged, and no fertility on a recorded period day', () => {
  const logged = (date: string, symptoms: string[]) =>
    [date, { ...emptyDailyEntry(date), symptoms }] as const;
  const entries = new Map([
    logged('2026-06-04', ['تست تخمک‌گذاری منفی', 'تست تخمک‌گذاری مثبت']),
    logged('2026-06-09', ['مثبت', 'بدون ترشح', 'خودارضایی']),
    logged('2026-06-10', ['تست تخمک‌گذاری منفی', 'لکه‌بینی', 'نوازش']),
  ]);
  const cycle = cycleSnapshot({
    prediction: { fertileWindow: { start: '2026-06-08', end: '2026-06-12' } },
    periodDays: ['2026-06-08'],
  });
  const week = weekSignals(entries, cycle, '2026-06-10');
  const nothing = { fertile: false, test: undefined, discharge: false, sex: false };
  expect(week).toHaveLength(7);
  expect(week[0]).toEqual({ ...nothing, day: '2026-06-04', test: 'positive' });
  expect(week.slice(4)).toEqual([
    { ...nothing, day: '2026-06-08' },
    { ...nothing, day: '2026-06-09', fertile: true },
    { day: '2026-06-10', fertile: true, test: 'negative', discharge: true, sex: true },
  ]);
});
