import { ringHeadline, ringLink } from './ringWords';

/** Days of June 2026. */
const june = (day: number) => `2026-06-${String(day).padStart(2, '0')}`;

test.each([
  [-4, 'موعد تخمینی گذشته است. برای ادامه، ثبت پریود را به‌روز کن.'],
  [-3, '3 روز از شروع تخمینی پریود گذشته'],
  [0, 'شروع تخمینی پریود بعدی'],
  [7, 'حدود یک هفته تا پریود بعدی'],
  [13, 'حدود 13 روز تا پریود بعدی'],
  [14, 'حدود 2 هفته تا پریود بعدی'],
  [15, 'پریود بعدی حدود 2026-06-23'],
  [21, 'حدود 3 هفته تا پریود بعدی'],
])('%s days before the next start the dial says %s', (distance, words) => {
  const prediction = { periodStart: june(8 + distance), window: null, estimatedLength: 4 };
  expect(ringHeadline(june(8), { prediction }, (day) => day)).toBe(words);
});

test('nobody who says that none has begun is told to record one', () => {
  const prediction = { periodStart: june(4), window: null, estimatedLength: 4 };
  const says = (lastConfirmationThrough: string) =>
    ringHeadline(june(20), { prediction, lastConfirmationThrough }, (day) => day);
  expect(says(june(14))).toBe('هنوز پریود تازه‌ای شروع نشده.');
  expect(says(june(13))).toMatch('ثبت پریود را به‌روز کن');
});

test('each day of the dial has something to read', () => {
  const facts = { late: false, periodEstimate: false, pms: false, ovulation: june(14) };
  const label = (day: number, kind: Parameters<typeof ringLink>[1], more = {}) =>
    ringLink(june(day), kind, { ...facts, ...more }).label;
  expect([
    label(1, 'plain', { periodEstimate: true, pms: true }),
    label(1, 'plain', { late: true, pms: true }),
    label(14, 'ovulation'),
    label(14, 'fertile', { pms: true }),
    label(14, 'plain', { pms: true }),
    label(20, 'period', { periodEstimate: true }),
    label(13, 'plain'),
    label(15, 'plain'),
    label(14, 'plain'),
  ]).toEqual([
    'دربارهٔ بازهٔ تخمینی پریود',
    'دربارهٔ دیرکرد پریود',
    'روز احتمالی تخمک‌گذاری',
    'روز احتمالی باروری',
    'دربارهٔ PMS',
    'دربارهٔ فاز فولیکولار',
    'دربارهٔ فاز فولیکولار',
    'دربارهٔ فاز لوتئال',
    'دربارهٔ چرخهٔ قاعدگی',
  ]);
});
