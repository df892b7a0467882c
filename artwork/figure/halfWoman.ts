import { hair, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, type Placement, place, radiate } from '../kit/paint';
import { arm } from './arm';
import { bust } from './bust';
import { folds, type Shawl } from './scarf';

interface HalfWoman {
  shawl: Shawl;
  top: Tones;
  /** Shoulder, elbow and wrist; without one the arm hangs down out of the picture. */
  nearArm?: string;
  farArm?: string;
  nearBend?: number;
  nearHand?: () => string;
  farBend?: number;
  farHand?: () => string;
  /** Elbow and wrist of a near arm that is lifted over the shawl, to her face for example. */
  liftedArm?: string;
  /** What she holds, between her body and her hands. */
  holds?: string;
  /** What she wears or holds on top of everything. */
  over?: string;
  pregnant?: boolean;
  /** How far below her eyes the dress ends. */
  length?: number;
  nod?: number;
  hair?: Tones;
}

/** A woman from the hips up, turned to the right; the origin lies between her eyes. */
export function halfWoman(at: Placement, woman: HalfWoman): string {
  const { top, pregnant, length = 1300 } = woman;
  const front = pregnant
    ? `120,205 132,300 196,370 240,470 226,570 170,640 150,780 150,${length}!`
    : `120,205 138,300 134,430 146,600 156,${length}!`;
  const torso = shape(
    `-130,185 -60,145 40,150 ${front} -200,${length}! -184,600 -176,420 -172,270`,
  );
  const { head, shawl } = bust({}, woman.shawl, woman.nod, woman.hair ?? hair);
  const belly = shape('120,300 196,370 240,470 226,570 150,640 40,600 20,470 60,350');
  return place(
    at,
    woman.farArm
      ? arm(
          woman.farArm,
          { ...top, base: top.shade, light: top.base },
          woman.farBend,
          woman.farHand,
        )
      : '',
    fill(torso, blend(15, top.shade, top.base)),
    pregnant
      ? inside(torso, fill(belly, radiate([top.light, `${top.light}00`], 0.6, 0.35, 0.6)))
      : '',
    folds(torso, top, ['60,880,0 30,640,18 70,420,0', '-70,880,0 -100,680,16 -60,500,0']),
    head,
    woman.holds ?? '',
    woman.liftedArm
      ? fill(
          limb(`-120,270,118 ${woman.liftedArm.trim().split(' ')[0]}`),
          blend(60, top.base, top.light),
        )
      : arm(
          woman.nearArm ?? '-120,270,118 -168,460,108 -176,700,90 -170,900,60',
          top,
          woman.nearBend,
          woman.nearHand,
        ),
    shawl,
    woman.liftedArm ? arm(woman.liftedArm, top, woman.nearBend, woman.nearHand) : '',
    woman.over ?? '',
  );
}
