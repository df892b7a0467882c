/*
 * Builds an SVG fragment by painting pieces over one another, so the order of the returned list is
 * the order of depth. Body and clothes are outlined in picture coordinates, while the hands,
 * pencil and notebook are moved into position by place. The bust call hands back head and shawl
 * separately: the head goes under the near hand and sleeve, the shawl over everything.
 */
import { bust } from '../figure/bust';
import { closedHand, restingHand } from '../figure/hands';
import { folds, thrownShawl } from '../figure/scarf';
import { lilac, plum, rose, skin } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, place } from '../kit/paint';
import { cycleNotebook, pencil } from '../props/notebook';

/** She sits with her knees drawn up and writes in her cycle notebook. */
export function cycle(): string {
  const { head, shawl } = bust({ x: 600, y: 225, scale: 1.12 }, thrownShawl(rose));
  const tail = shape(
    '410,430 510,420 510,520 490,640 470,760 430,900 390,960 320,930 290,900 330,780 360,640 370,520',
  );
  const torso = shape(
    '460,420 550,380 650,390 725,450 750,560 740,700 650,820 410,840 380,640 410,500',
  );
  const skirt = shape(
    '390,740 510,800 650,700 780,592 860,580 902,650 898,800 920,900 940,965 910,990 610,996 320,990 252,940 270,850 320,770',
  );
  // Shares its right edge with the skirt but bulges slightly past it, 905 against 902 at y 650;
  // clipping it to the skirt hides the difference.
  const shin = shape(
    '870,585 905,650 898,800 920,900 940,965 910,990 750,994 810,880 840,740 830,640',
  );
  // Starts at x 870, well under the skirt, which is painted later and leaves only the front
  // showing.
  const foot = shape('870,950 920,930 968,944 1008,962 1040,966 1050,982 1030,994 960,995 870,992');
  return [
    fill(tail, blend(80, rose.base, rose.shade)),
    folds(tail, rose, ['450,440,0 430,640,18 370,930,0']),
    fill(torso, blend(20, lilac.shade, lilac.base)),
    fill(foot, blend(0, skin.base, skin.light)),
    fill(skirt, blend(40, plum.light, plum.base)),
    inside(skirt, fill(shin, blend(90, plum.base, plum.shade))),
    folds(skirt, plum, ['550,996,0 670,860,50 840,640,0', '320,960,0 410,880,26 630,800,0']),
    fill(limb('700,470,90 780,500,64 812,470,50'), lilac.shade),
    place({ x: 790, y: 440, turn: 28 }, pencil()),
    place({ x: 806, y: 470, turn: -70, scale: 0.86 }, closedHand()),
    place({ x: 822, y: 565, turn: -13 }, cycleNotebook()),
    head,
    place({ x: 728, y: 696, turn: -20, scale: 0.95 }, restingHand()),
    fill(limb('460,500,130 460,700,108 590,752,80 726,698,56'), blend(60, lilac.shade, lilac.base)),
    fill(limb('492,630,0 524,700,12 640,714,0'), lilac.shade, 0.6),
    shawl,
  ].join('');
}
