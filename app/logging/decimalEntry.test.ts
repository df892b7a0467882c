/*
 * Checks the text a number field keeps and the number it stands for, including unfinished entries
 * such as a lone point.
 */
import { decimalText, decimalValue } from './decimalEntry';

test.each([
  ['۶۲٫۵', '62.5', 62.5],
  ['70,5', '70.5', 70.5],
  ['۷۰،۵', '70.5', 70.5],
  ['70/5', '70.5', 70.5],
  ['٣٦', '36', 36],
  ['62.', '62.', 62],
  ['.5', '.5', 0.5],
  ['062', '062', 62],
  ['.', '.', undefined],
  ['', '', undefined],
])('%j is shown as %j and means %j', (typed, shown, value) => {
  expect(decimalText(typed)).toBe(shown);
  expect(decimalValue(shown)).toBe(value);
});

// '1,2,3' fails only after its commas have become points, as a second point is refused.
test.each(['-3', '1e3', '1.2.3', '1,2,3', '6 2', 'ب'])('%j is no number', (typed) => {
  expect(decimalText(typed)).toBeUndefined();
});
