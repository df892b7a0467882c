import { offsetOf, valueAt } from './wheelRows';

const weeks = { min: 1, max: 30 };

test.each([
  ['at the top', 0, 1],
  ['just below the middle between two rows', 4 * 52 + 25, 5],
  ['halfway between two rows', 4 * 52 + 26, 6],
  ['pulled past the top', -80, 1],
  ['pulled past the end', 31 * 52, 30],
])('a wheel that rests %s', (_, offset, value) => {
  expect(valueAt(offset, weeks)).toBe(value);
});

test('a value outside the range shows the row nearest to it', () => {
  expect([0, 1, 5, 44].map((value) => offsetOf(value, weeks) / 52)).toEqual([0, 0, 4, 29]);
});
