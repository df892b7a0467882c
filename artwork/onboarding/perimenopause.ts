/*
 * Puts a potted plant together around its own origin, then passes it, moved to 640,715, to the
 * cross-legged figure as the thing she holds. A faint disc is painted first and so stays behind
 * her.
 */
import { crossLeggedWoman } from '../figure/crossLeggedWoman';
import { openShawl } from '../figure/scarf';
import { greyingHair, peach, plum, rose, sage, teal } from '../kit/colours';
import { ellipse } from '../kit/curves';
import { fill, place } from '../kit/paint';
import { openFlower, stem } from '../props/flowers';
import { pot } from '../props/seedling';

/** Grey in her hair, she holds a plant in full bloom. */
export function perimenopause(): string {
  // Stems come before blooms and pot, which are painted over their ends. After the move, the
  // blooms sit at 592,555 and 672,501.
  const flowers = [
    stem('-4,10,12 -14,-70,10 -44,-150,8', { x: -12, y: -60, turn: 24, mirror: true }),
    stem('4,10,12 16,-90,10 30,-200,8', { x: 14, y: -76, turn: -24 }),
    place({ x: -48, y: -160, scale: 0.42 }, openFlower(peach)),
    place({ x: 32, y: -214, scale: 0.56 }, openFlower(rose)),
    pot(),
  ].join('');
  return [
    fill(ellipse(630, 560, 430), teal.light, 0.22),
    crossLeggedWoman({
      shawl: openShawl(teal),
      top: plum,
      trousers: sage,
      hair: greyingHair,
      holds: place({ x: 640, y: 715 }, flowers),
    }),
  ].join('');
}
