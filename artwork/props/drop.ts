import type { SoftTones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside } from '../kit/paint';

/** A drop, its round part about the origin; 100 wide, 150 high. */
export function drop(tones: SoftTones): string {
  const body = shape('0,-100! 26,-52 50,-4 42,34 0,52 -42,34 -50,-4 -26,-52');
  return [
    fill(body, blend(60, tones.light, tones.base, tones.shade)),
    inside(body, fill(limb('-30,-8,0 -32,18,10 -8,36,0'), '#FFFFFF', 0.55)),
  ].join('');
}
