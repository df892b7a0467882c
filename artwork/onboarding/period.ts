import { bust } from '../figure/bust';
import { restingHand } from '../figure/hands';
import { folds } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, skin } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, place } from '../kit/paint';
import { hotWaterBottle } from '../props/hotWaterBottle';

/** She leans back on a large cushion with a hot-water bottle on her belly. */
export function period(): string {
  const { head, shawl } = bust({ x: 500, y: 290, scale: 1.06, turn: -10 }, rose, 12);
  const cushion = shape(
    '330,330 470,360 560,520 590,760 560,930 430,985 280,975 190,900 180,700 220,460',
  );
  const torso = shape(
    '400,520 520,470 640,520 700,640 760,760 760,880 680,960 480,970 410,860 390,680',
  );
  const legs = shape(
    '560,830 700,800 800,680 890,600 960,640 980,760 1030,900 1060,960 1030,992 700,994 480,990 440,930',
  );
  const shin = shape('890,600 960,640 980,760 1030,900 1060,960 1030,992 880,994 900,860 900,740');
  const foot = shape('1020,945 1070,938 1120,962 1150,980 1130,994 1000,992');
  return [
    fill(cushion, blend(30, peach.base, peach.light)),
    folds(cushion, peach, ['250,900,0 330,800,20 420,520,0']),
    fill(torso, blend(20, lilac.shade, lilac.base)),
    fill(foot, blend(0, skin.base, skin.light)),
    fill(legs, blend(30, plum.light, plum.base)),
    inside(legs, fill(shin, blend(90, plum.base, plum.shade))),
    folds(legs, plum, ['560,980,0 740,900,40 900,650,0']),
    head,
    place({ x: 690, y: 700, turn: 30, scale: 0.85 }, hotWaterBottle(cream)),
    place({ x: 610, y: 760, turn: -20, scale: 0.95 }, restingHand()),
    fill(limb('420,600,124 420,780,104 520,820,80 612,762,56'), blend(60, lilac.shade, lilac.base)),
    shawl,
  ].join('');
}
