import { metricError, metricValue } from './metrics';

const day = {
  date: '2026-06-10',
  symptoms: ['شنا', 'خستگی', 'یوگا'],
  note: '',
  waterGlasses: 0,
  medications: [],
  weightKg: 62.5,
};

test('a measurement reads as she logged it', () => {
  expect(metricValue('activity', day)).toBe('شنا، یوگا');
  expect(metricValue('weight', day)).toBe('62.5');
  expect(metricValue('water', day)).toBeUndefined();
  expect(metricValue('temperature', day)).toBeUndefined();
});

test('a weight lies above 0 and is at most 1000', () => {
  const weights = [undefined, 0.1, 1000, 0, 1000.1, Number.POSITIVE_INFINITY];
  const wrong = weights.filter((weight) => metricError('weight', weight));
  expect(wrong).toEqual([0, 1000.1, Number.POSITIVE_INFINITY]);
});
