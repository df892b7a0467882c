import type { Tones } from '../kit/colours';
import { box, limb } from '../kit/curves';
import { blend, fill } from '../kit/paint';

/** The back and the far arm of an armchair; x and y are the middle of its upper edge. */
export function armchair(x: number, y: number, tones: Tones): string {
  return [
    fill(box(x - 270, y, 540, 900, 150), blend(40, tones.light, tones.base, tones.shade)),
    fill(
      limb(`${x - 300},${y + 420},150 ${x - 300},${y + 1000},150`),
      blend(0, tones.base, tones.light),
    ),
    fill(
      limb(`${x + 300},${y + 420},150 ${x + 300},${y + 1000},150`),
      blend(0, tones.shade, tones.base),
    ),
  ].join('');
}
