/*
 * Checks that only Persian lines whose first letter is Latin get the mark.
 */
import { fromTheRight } from './readingOrder';

test.each([
  ['PMS تخمینی', '\u200fPMS تخمینی'],
  ['امروز\n(PMS) دیروز', 'امروز\n\u200f(PMS) دیروز'],
  ['روزهای PMS', 'روزهای PMS'],
  ['ABCD-1234', 'ABCD-1234'],
])('%j is drawn as %j', (text, drawn) => expect(fromTheRight(text)).toBe(drawn));
