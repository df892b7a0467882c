/*
 * Checks that pregnancyGrowth rounds weeks down, treats NaN as week 0 and picks the latest stage
 * already begun for words and picture.
 */
import { pregnancyGrowth } from './growth';

test.each([
  // week, whose words, whose picture, trimester
  [Number.NaN, 1, 4, 0],
  [3, 3, 4, 0],
  [7.9, 6, 6, 0],
  [13, 12, 12, 0],
  [14, 12, 12, 1],
  [28, 28, 28, 2],
  [44, 36, 36, 2],
])('what is told of week %p', (week, content, artwork, trimester) => {
  const growth = pregnancyGrowth(week);
  expect([growth.content.from, growth.artwork.from, growth.trimester]).toEqual([
    content,
    artwork,
    trimester,
  ]);
});
