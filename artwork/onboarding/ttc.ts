/*
 * Dresses the shared cross-legged figure in its own colours and gives her a seedling, moved to
 * 640,715, to hold; no hair tones are passed.
 */
import { crossLeggedWoman } from '../figure/crossLeggedWoman';
import { openShawl } from '../figure/scarf';
import { peach, plum, rose } from '../kit/colours';
import { place } from '../kit/paint';
import { seedling } from '../props/seedling';

/** She holds a young plant in both hands. */
export function ttc(): string {
  return crossLeggedWoman({
    shawl: openShawl(peach),
    top: rose,
    trousers: plum,
    holds: place({ x: 640, y: 715 }, seedling()),
  });
}
