/*
 * Builds a figure on her side whose depth comes from the order of the SVG pieces: lower leg,
 * pillow, upper leg, then the body over the hips. Head, arm and shawl follow, the shawl last so
 * that it hides the shoulder.
 */
import { skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { glow } from '../kit/light';
import { blend, fill, inside, place } from '../kit/paint';
import { pillow } from '../places/bed';
import { arm } from './arm';
import { bust } from './bust';
import { thrownShawl } from './scarf';

/**
 * A pregnant woman asleep on her side, a pillow between her knees; head to the left at
 * 300,480, about 950 wide, lying on 780.
 */
export function restingMother(scarf: Tones, dress: Tones, trousers: Tones): string {
  const { head, shawl } = bust({ x: 300, y: 480, turn: -72, mirror: true }, thrownShawl(scarf), 4);
  const body = shape(
    '430,440 500,372 640,400 780,376 900,400 960,500 930,600 820,640 780,716 690,756 590,730 530,660 440,600 400,520',
  );
  // The forearm near the end of this list runs from 520,590 to 612,680, about 44 degrees
  // downwards; its bend of -10 brings the hand to about 34.
  return [
    fill(limb('1080,770,50 1140,778,36'), skin.shade),
    fill(limb('860,600,180 850,720,130 960,765,96 1090,772,58'), trousers.shade),
    place({ x: 880, y: 706, turn: -8, scale: 0.72 }, pillow()),
    fill(limb('1100,690,52 1160,704,38'), skin.base),
    fill(
      limb('880,500,220 830,610,160 850,676,116 980,680,90 1110,692,58'),
      blend(60, trousers.light, trousers.base),
    ),
    fill(body, blend(70, dress.base, dress.shade)),
    inside(body, glow(670, 600, 170, dress.light)),
    head,
    arm('562,462,112 520,590,98 612,680,56', dress, -10),
    shawl,
  ].join('');
}
