import type { Tones } from '../kit/colours';
import { limb } from '../kit/curves';
import { blend, fill, place } from '../kit/paint';
import { restingHand } from './hands';

/**
 * A sleeve from the shoulder over the elbow to the wrist ("x,y,width" each) and the hand
 * that goes on from there, turned by some degrees against the forearm.
 */
export function arm(points: string, sleeve: Tones, bend = 0, hand = restingHand): string {
  const [before, wrist] = points
    .trim()
    .split(/\s+/)
    .slice(-2)
    .map((text) => text.split(',').map(Number));
  const [x0 = 0, y0 = 0] = before ?? [];
  const [x = 0, y = 0, width = 0] = wrist ?? [];
  const mirror = x < x0;
  const direction = (Math.atan2(y - y0, x - x0) * 180) / Math.PI;
  const turn = (mirror ? direction + 180 : direction) + bend;
  return [
    place({ x, y, turn, mirror, scale: width / 60 }, hand()),
    fill(limb(points), blend(60, sleeve.base, sleeve.light)),
  ].join('');
}
