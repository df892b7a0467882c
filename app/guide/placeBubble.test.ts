/*
 * Checks each side the bubble can take, in a host where tops may run from 38 and bottoms to 872.
 */
import { placeBubble } from './placeBubble';

const host = { x: 0, y: 0, width: 400, height: 900 };
const insets = { top: 30, bottom: 20 };

// In the second case 160 is left below, just short of the bubble's 170.
test.each([
  ['more room below', 100, 200, { side: 'below', top: 312 }],
  ['more room above', 600, 100, { side: 'above', top: 418 }],
  ['room above alone', 300, 500, { side: 'above', top: 118 }],
  ['room nowhere, so inside', 60, 800, { side: 'inside', top: 674 }],
  ['a hole that reaches beyond the screen', -50, 1000, { side: 'inside', top: 686 }],
])('%s', (_, y, height, expected) => {
  expect(placeBubble({ x: 0, y, width: 400, height }, host, insets, 170)).toEqual(expected);
});
