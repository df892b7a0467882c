/*
 * Stacks flat SVG pieces into a seated woman, later ones covering earlier ones. The head goes in
 * before the sleeves and the shawl after them, so that the shawl hides the shoulder ends. The
 * hands are placed apart from the sleeves and come last, which lets the held thing lie over the
 * sleeves and under the fingers.
 */
import { skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, place } from '../kit/paint';
import { bust } from './bust';
import { restingHand } from './hands';
import { folds, type Shawl } from './scarf';

type CrossLeggedWoman = {
  shawl: Shawl;
  top: Tones;
  trousers: Tones;
  /** What stands in her lap, between her hands. */
  holds?: string;
  hair?: Tones;
};

/** She sits on the floor, which is at 990 on a sheet of 1260 by 1033; her lap is at 640,800. */
export function crossLeggedWoman({
  shawl: cloth,
  top,
  trousers,
  holds = '',
  hair,
}: CrossLeggedWoman): string {
  // The undefined keeps the nod of 6 that bust has by default; hair that is left out falls back in
  // the same way.
  const { head, shawl } = bust({ x: 612, y: 225, scale: 1.12 }, cloth, undefined, hair);
  const torso = shape(
    '480,420 560,380 680,390 750,440 790,560 800,700 790,830 450,840 470,700 450,560',
  );
  const farLeg = shape('600,780! 800,775 940,815 1035,890 1030,965 930,992 640,990');
  const nearLeg = shape(
    '620,780! 430,775 300,812 205,895 212,968 330,994 620,988 870,992 900,962 800,918 660,884',
  );
  // Painted after the far leg and before the near one, whose right end at 900,962 covers its left
  // part.
  const foot = shape('850,925 910,926 975,952 1000,980 960,994 840,992');
  return [
    fill(torso, blend(20, top.shade, top.base)),
    fill(farLeg, blend(20, trousers.shade, trousers.base)),
    fill(foot, blend(0, skin.base, skin.light)),
    fill(nearLeg, blend(20, trousers.base, trousers.light)),
    folds(nearLeg, trousers, ['270,950,0 480,890,26 720,930,0', '330,830,0 450,830,16 560,850,0']),
    head,
    fill(limb('510,500,130 432,690,108 480,800,84 560,815,56'), blend(60, top.shade, top.base)),
    fill(limb('720,500,130 820,690,108 800,800,84 720,815,56'), blend(60, top.base, top.light)),
    shawl,
    holds,
    place({ x: 545, y: 815, turn: -12, scale: 0.86 }, restingHand()),
    place({ x: 737, y: 815, turn: 12, scale: 0.86, mirror: true }, restingHand()),
  ].join('');
}
