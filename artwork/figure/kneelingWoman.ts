/*
 * Paints a kneeling figure from back to front as one SVG string. The far sleeve goes under the
 * body and the near one over it, yet both hands wait until after the shawl, so that they rest on
 * top of the belly. A hand drawn by arm would be stuck in the layer of its sleeve.
 */
import { skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { glow } from '../kit/light';
import { blend, fill, inside, place } from '../kit/paint';
import { bust } from './bust';
import { restingHand } from './hands';
import { folds, type Shawl } from './scarf';

/**
 * A pregnant woman who kneels, one hand above and one below her round belly. She is drawn
 * on a sheet of 1260 by 1033 with the floor at 990.
 */
export function kneelingWoman(cloth: Shawl, dress: Tones): string {
  const { head, shawl } = bust({ x: 560, y: 225, scale: 1.12 }, cloth);
  const body = shape(
    '430,440 520,380 640,400 700,480 720,560 800,620 856,710 840,800 780,860 700,900 420,900 370,820 410,680 410,540',
  );
  const lap = shape(
    '380,790 560,830 740,840 880,850 980,900 1000,960 960,992 640,996 330,992 270,950 300,870',
  );
  // Goes in first: the lap, which starts at 270, covers its right end.
  const foot = shape('330,930 260,940 200,965 190,985 230,994 360,992');
  // The hands sit where the sleeves end, the far one at 812,618 against 818,612, the near one at
  // 680,850 exactly. A sleeve that moves has to take its hand along.
  return [
    fill(foot, blend(0, skin.shade, skin.base)),
    fill(lap, blend(30, dress.base, dress.shade)),
    folds(lap, dress, ['360,960,0 560,900,24 860,890,0']),
    fill(limb('670,470,104 775,535,86 818,612,60'), blend(20, dress.shade, dress.base)),
    fill(body, blend(20, dress.base, dress.light)),
    inside(body, glow(775, 690, 190, dress.light), glow(785, 670, 130, '#FFE4DA')),
    head,
    fill(limb('480,500,130 440,700,110 540,830,88 680,850,58'), blend(60, dress.shade, dress.base)),
    shawl,
    place({ x: 812, y: 618, turn: -14, scale: 0.9, mirror: true }, restingHand()),
    place({ x: 680, y: 850, turn: -20, scale: 0.95 }, restingHand()),
  ].join('');
}
