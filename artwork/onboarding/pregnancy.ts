import { bust } from '../figure/bust';
import { restingHand } from '../figure/hands';
import { folds } from '../figure/scarf';
import { lilac, rose, skin } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, place, radiate } from '../kit/paint';

/** She kneels, one hand above and one below her round belly. */
export function pregnancy(): string {
  const { head, shawl } = bust({ x: 560, y: 225, scale: 1.12 }, lilac);
  const dress = shape(
    '430,440 520,380 640,400 700,480 720,560 800,620 856,710 840,800 780,860 700,900 420,900 370,820 410,680 410,540',
  );
  const lap = shape(
    '380,790 560,830 740,840 880,850 980,900 1000,960 960,992 640,996 330,992 270,950 300,870',
  );
  const foot = shape('330,930 260,940 200,965 190,985 230,994 360,992');
  return [
    fill(foot, blend(0, skin.shade, skin.base)),
    fill(lap, blend(30, rose.base, rose.shade)),
    folds(lap, rose, ['360,960,0 560,900,24 860,890,0']),
    fill(limb('670,470,100 775,525,84 822,592,60'), blend(20, rose.shade, rose.base)),
    fill(dress, blend(20, rose.base, rose.light)),
    inside(
      dress,
      fill(
        shape('700,560 800,600 870,700 850,820 740,880 640,800 640,640'),
        radiate(['#FFE3DA', '#FFE3DA00'], 0.6, 0.3, 0.7),
      ),
    ),
    head,
    fill(limb('480,500,130 440,700,110 540,830,88 680,850,58'), blend(60, rose.shade, rose.base)),
    shawl,
    place({ x: 818, y: 592, turn: -22, scale: 0.9, mirror: true }, restingHand()),
    place({ x: 680, y: 850, turn: -20, scale: 0.95 }, restingHand()),
  ].join('');
}
