/*
 * Paints a lying figure as layered SVG, where the later piece hides the joint: the leg covers the
 * top of the foot, the torso the hip, the shawl the shoulder.
 */
import { skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside } from '../kit/paint';
import { arm } from './arm';
import { bust } from './bust';
import { thrownShawl } from './scarf';

/** She lies on her back with bent knees, head to the left; about 900 wide, the floor at 690. */
export function stretchedWoman(scarf: Tones, top: Tones, trousers: Tones): string {
  // Not mirrored, so the turn of -82 lays the head to the left with the face upwards.
  const { head, shawl } = bust({ x: 190, y: 560, turn: -82, scale: 0.94 }, thrownShawl(scarf), 4);
  const torso = shape('300,500 380,470 520,500 660,520 740,560 740,660 640,690 400,692 300,680');
  // Kept as an outline because it is filled and also cuts off the fold.
  const legs = limb('690,600,170 800,500,140 890,400,112 930,520,96 955,650,62');
  return [
    fill(shape('925,640 985,640 1030,660 1070,676 1070,690 920,692'), skin.base),
    fill(legs, blend(40, trousers.light, trousers.shade)),
    inside(legs, fill(limb('700,690,0 830,560,30 880,430,0'), trousers.shade, 0.5)),
    fill(torso, blend(80, top.light, top.base)),
    head,
    arm('436,570,100 540,650,84 660,662,52', top),
    shawl,
  ].join('');
}
