/*
 * Draws a notebook and a pencil from flat layers, back to front. The cover carries a ring of dots
 * around a drop.
 */
import { cream, peach, plum, rose } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { blend, fill, place, stroke } from '../kit/paint';

/** The cycle notebook, its cover towards us; the origin is its middle, 200 wide, 225 high. */
export function cycleNotebook(): string {
  const days = 20;
  const ring = Array.from({ length: days }, (_, day) => {
    // Taking off 5 of 20 days is a quarter turn back, so day 0 stands at the top; each day then
    // moves 18 degrees clockwise.
    const angle = ((day - 5) / days) * 2 * Math.PI;
    const colour = day < 4 ? rose.base : day > 8 && day < 13 ? '#9CCBC0' : '#A98FBE';
    return fill(ellipse(56 * Math.cos(angle), 56 * Math.sin(angle), 6.5), colour);
  });
  // The pages go under the cover and show as a strip 8 wide at its right edge.
  return [
    fill(box(-90, -108, 194, 222, 14), blend(90, cream.light, cream.shade)),
    fill(box(-100, -113, 196, 226, 16), blend(40, plum.shade, plum.deep)),
    fill(box(-100, -113, 24, 226, 12), plum.deep, 0.6),
    place({ x: 10, y: -4 }, ...ring),
    fill(shape('10,-30! 26,-6 24,12 10,20 -4,12 -6,-6'), blend(60, rose.light, rose.base)),
  ].join('');
}

/** Its tip at the origin, standing upright. */
export function pencil(): string {
  // Shaft, cone and end share the width 13; change them together.
  return [
    fill(limb('0,-18,13 0,-150,13'), blend(0, peach.shade, peach.base)),
    fill(shape('-6.5,-20! 0,0! 6.5,-20!'), cream.base),
    stroke('M0 -145V-152', rose.shade, 13),
  ].join('');
}
