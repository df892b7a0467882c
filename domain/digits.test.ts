/*
 * Checks that digits of three scripts come out Latin and that counts are cut, not rounded.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { toUiCount, toUiDigits } from './digits';

test('every digit is shown as a Latin one', () => {
  assert.equal(toUiDigits('۰۱۲۳۴۵۶۷۸۹ روز، ٠١٢٣٤٥٦٧٨٩'), '0123456789 روز، 0123456789');
  assert.equal(toUiDigits(2.5), '2.5');
});

test('a count is cut to whole numbers and grouped', () => {
  // -0.5 is cut to minus zero, which String writes without a sign.
  const cases: [number, string][] = [
    [0, '0'],
    [999, '999'],
    [-0.5, '0'],
    [-1234.5, '-1,234'],
    [1234567.8, '1,234,567'],
  ];
  for (const [count, shown] of cases) assert.equal(toUiCount(count), shown);
});
