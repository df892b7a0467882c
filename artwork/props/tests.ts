import { cream, lilac, rose, teal } from '../kit/colours';
import { box } from '../kit/curves';
import { blend, fill } from '../kit/paint';

/** Lines in a result window; each from 0, unseen, to 1, strong. */
const resultLines = (strengths: number[], colour: string) =>
  strengths
    .map((strength, i) => fill(box(-26 + i * 36, -24, 11, 48, 5), colour, strength))
    .join('');

/** A pregnancy test lying flat, its middle at the origin, 520 long. */
export function pregnancyTest(strengths: number[]): string {
  return [
    fill(box(176, -26, 96, 52, 22), blend(90, '#FFFFFF', lilac.light)),
    fill(box(-262, -46, 452, 92, 44), blend(90, '#FFFFFF', '#FFFFFF', '#E5DEEE')),
    fill(box(-262, -46, 130, 92, 44), blend(90, lilac.light, lilac.base)),
    fill(box(-70, -34, 150, 68, 22), '#EAE4F1'),
    fill(box(-62, -28, 134, 56, 18), '#FFFDF9'),
    resultLines(strengths, rose.shade),
  ].join('');
}

/** A narrow test strip standing upright, its foot at the origin, 340 high. */
export function testStrip(strengths: number[]): string {
  return [
    fill(box(-26, -340, 52, 340, 6), blend(0, '#FFFFFF', '#EEF1F4')),
    fill(box(-26, -340, 52, 96, 6), blend(0, teal.light, teal.base)),
    fill(box(-26, -70, 52, 70, 6), cream.shade, 0.7),
    ...strengths.map((strength, i) => fill(box(-26, -206 + i * 34, 52, 10), rose.shade, strength)),
  ].join('');
}
