/*
 * Wraps a figure in a blanket made of two halves, painted in order from back to front. The far
 * half lies behind the head and the near half in front of it; the shawl, the steaming cup and the
 * two hands follow. Both halves get their stripes from the same hem lines, each clipped to its own
 * outline.
 */
import { bust } from '../figure/bust';
import { restingHand } from '../figure/hands';
import { folds, thrownShawl } from '../figure/scarf';
import { lilac, peach, plum, rose } from '../kit/colours';
import { line, shape } from '../kit/curves';
import { blend, fill, inside, place, stroke } from '../kit/paint';
import { cup, steam } from '../props/cup';

/** She is wrapped in a blanket and warms her hands on a cup. */
export function pms(): string {
  const { head, shawl } = bust({ x: 610, y: 225, scale: 1.12 }, thrownShawl(lilac));
  const farSide = shape(
    '600,400 740,400 830,500 890,670 980,830 1030,930 1010,985 900,996 620,998 560,900 560,600',
  );
  const nearSide = shape(
    '440,440 490,560 560,690 640,820 760,910 850,960 820,994 640,998 270,992 196,950 230,830 330,670 380,510',
  );
  // Runs from x 140 to 1060, wider than either half, so the clipped stripes line up across both.
  // For y 900 it starts at 850, dips to 914 and ends at 820.
  const hem = (y: number) =>
    line(`140,${y - 50} 300,${y} 560,${y + 14} 780,${y - 4} 1060,${y - 80}`);
  // The plum body is painted twice, under and over the far half; the second one covers the
  // blanket's inner part.
  return [
    fill(
      shape('520,430 700,430 760,560 760,760 660,900 560,800 500,560'),
      blend(90, plum.base, plum.shade),
    ),
    fill(farSide, blend(60, peach.light, peach.base)),
    fill(
      shape('560,430 680,430 740,560 735,720 660,860 560,760 500,560'),
      blend(90, plum.base, plum.shade),
    ),
    inside(farSide, stroke(hem(900), rose.base, 12, 0.7), stroke(hem(930), rose.base, 5, 0.7)),
    folds(farSide, peach, ['960,980,0 860,800,24 800,560,0']),
    head,
    fill(nearSide, blend(30, peach.base, peach.light)),
    inside(nearSide, stroke(hem(900), rose.base, 12, 0.7), stroke(hem(930), rose.base, 5, 0.7)),
    folds(nearSide, peach, [
      '300,960,0 350,770,26 420,600,0',
      '470,990,0 500,880,28 470,700,0',
      '740,990,0 620,880,22 540,740,0',
    ]),
    shawl,
    place({ x: 640, y: 600 }, steam(), cup(rose)),
    place({ x: 530, y: 680, turn: -14, scale: 0.9 }, restingHand()),
    place({ x: 752, y: 680, turn: 14, scale: 0.9, mirror: true }, restingHand()),
  ].join('');
}
