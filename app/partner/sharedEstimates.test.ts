import { sharedDay } from './sharedEstimates';

test('a day shows only what its scope opens, with both ends of a stretch', () => {
  const view = {
    experience: 'cycle',
    cycle: { periodStart: '2026-01-09', window: { start: '2026-01-05', end: '2026-01-07' } },
    fertility: { ovulationDate: '2026-01-07' },
  } as const;
  const both = { ...view, scopes: ['cycle' as const, 'fertility' as const] };
  expect(sharedDay(both, '2026-01-07')).toEqual({
    period: true,
    fertile: false,
    ovulation: true,
  });
  expect(sharedDay(both, '2026-01-09').period).toBe(false);
  expect(sharedDay({ ...view, scopes: [] }, '2026-01-07')).toEqual({
    period: false,
    fertile: false,
    ovulation: false,
  });
});
