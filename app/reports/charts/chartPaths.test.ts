/*
 * Pins exact path strings and label centres, so a change of inset, rounding or direction shows up
 * here.
 */
import { chartScale, linePath, sparkPaths } from './chartPaths';
import { spreadLabels } from './spreadLabels';

test('a line runs from right to left and never bridges a gap', () => {
  // The inset of 6 leaves 100 for 4 steps, so x runs 106, 81, 56, 31.
  const scale = chartScale({ width: 112, height: 112 }, 5, 0, 10);
  expect(linePath([0, 10, null, 5, null], scale)).toBe('M106.0 106.0L81.0 6.0M31.0 56.0');
});

test('a chart of one position or of equal bounds has no division by zero', () => {
  const scale = chartScale({ width: 100, height: 100 }, 1, 3, 3);
  expect(linePath([3], scale)).toBe('M94.0 94.0');
});

test('equal values make a flat sparkline above the bottom', () => {
  expect(sparkPaths([2, 2], 50).line).toBe('M50.0 32.0L0.0 32.0');
});

test('labels that would overlap make room for each other between the edges', () => {
  const edges = { left: 30, right: 200 };
  expect(spreadLabels([150, 90], 30, edges)).toEqual([150, 90]);
  // The first pass pushes from the left edge to 45, 180, 210; the way back from the right edge
  // gives 185, 155, and 45 stays.
  expect(spreadLabels([195, 180, 35], 30, edges)).toEqual([185, 155, 45]);
});
