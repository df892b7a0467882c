/*
 * Draws a bottle from a neck, a body with four ribs clipped to it, and a collar.
 */
import { rose } from '../kit/colours';
import { box, limb, shape } from '../kit/curves';
import { blend, fill, inside } from '../kit/paint';

/** Standing upright, its middle at the origin, 190 wide and 290 high. */
export function hotWaterBottle(tones = rose): string {
  const body = shape(
    '-34,-108 -40,-84 -84,-66 -95,-20 -95,80 -80,122 0,132 80,122 95,80 95,-20 84,-66 40,-84 34,-108',
  );
  const ribs = [-54, -18, 18, 54].map((x) => fill(limb(`${x},-30,5 ${x},100,5`), tones.shade, 0.5));
  // The neck ends at y -112 and the body's points begin at -108; the collar, from -122 to -102,
  // goes last to cover the join.
  return [
    fill(box(-22, -152, 44, 40, 10), blend(90, tones.deep, tones.shade)),
    fill(body, blend(30, tones.base, tones.shade)),
    inside(body, ...ribs),
    fill(box(-42, -122, 84, 20, 10), tones.light),
  ].join('');
}
