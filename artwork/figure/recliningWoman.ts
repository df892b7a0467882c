/*
 * Layers SVG pieces from the cushion forward to the shawl, which comes last and hides the top of
 * the sleeve. What covers the legs goes in after their folds; what she holds goes over the torso
 * and under hand and sleeve.
 */
import { peach, skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, place } from '../kit/paint';
import { bust } from './bust';
import { restingHand } from './hands';
import { folds, thrownShawl } from './scarf';

type RecliningWoman = {
  scarf: Tones;
  top: Tones;
  trousers: Tones;
  cushion?: Tones;
  /** What she holds on her belly, about 690,700. */
  holds?: string;
  /** What lies over her legs. */
  covered?: string;
};

/** She leans on a large cushion, knees drawn up, on a sheet of 1260 by 1033; the floor is at 990. */
export function recliningWoman(woman: RecliningWoman): string {
  const { top, trousers, cushion = peach } = woman;
  // The nod of 12 is applied inside a bust that is turned by -10, so the face ends up at 2 degrees
  // while neck and shawl lean back.
  const { head, shawl } = bust(
    { x: 500, y: 290, scale: 1.06, turn: -10 },
    thrownShawl(woman.scarf),
    12,
  );
  const back = shape(
    '350,430 470,440 560,560 590,760 560,930 430,985 290,975 205,900 196,720 240,510',
  );
  const torso = shape(
    '400,520 520,470 640,520 700,640 760,760 760,880 680,960 480,970 410,860 390,680',
  );
  const legs = shape(
    '560,830 700,800 800,680 890,600 960,640 980,760 1030,900 1060,960 1030,992 700,994 480,990 440,930',
  );
  // Repeats the outline of the legs from 890,600 to 1030,992, so that its shade follows their
  // edge; a change to those points belongs in both.
  const shin = shape('890,600 960,640 980,760 1030,900 1060,960 1030,992 880,994 900,860 900,740');
  // Lies under the legs, which cover its left end.
  const foot = shape(
    '1010,950 1058,934 1104,948 1138,964 1162,968 1170,984 1148,995 1080,995 1000,992',
  );
  // The hand comes before the sleeve, so that the cuff at 612,762 covers its wrist at 610,760.
  return [
    fill(back, blend(30, cushion.base, cushion.light)),
    folds(back, cushion, ['250,900,0 330,800,20 420,520,0']),
    fill(torso, blend(20, top.shade, top.base)),
    fill(foot, blend(0, skin.base, skin.light)),
    fill(legs, blend(30, trousers.light, trousers.base)),
    inside(legs, fill(shin, blend(90, trousers.base, trousers.shade))),
    folds(legs, trousers, ['560,980,0 740,900,40 900,650,0']),
    woman.covered ?? '',
    head,
    woman.holds ?? '',
    place({ x: 610, y: 760, turn: -20, scale: 0.95 }, restingHand()),
    fill(limb('420,600,124 420,780,104 520,820,80 612,762,56'), blend(60, top.shade, top.light)),
    shawl,
  ].join('');
}
