import type { Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { glow } from '../kit/light';
import { blend, fill, inside, type Placement, place } from '../kit/paint';
import { arm } from './arm';
import { bust } from './bust';
import { folds, type Shawl } from './scarf';

type HalfWoman = {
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
};

/** A woman from the hips up, turned to the right; the origin lies between her eyes. */
export function halfWoman(at: Placement, woman: HalfWoman): string {
  const { top, pregnant, length = 1300, holds = '', over = '' } = woman;
  const front = pregnant
    ? `120,205 132,300 196,370 240,470 226,570 170,640 150,780 150,${length}!`
    : `120,205 138,300 134,430 146,600 156,${length}!`;
  const torso = shape(
    `-130,185 -60,145 40,150 ${front} -200,${length}! -184,600 -176,420 -172,270`,
  );
  const { head, shawl } = bust({}, woman.shawl, woman.nod, woman.hair);
  return place(
    at,
    farArm(woman),
    fill(torso, blend(15, top.shade, top.base)),
    pregnant ? inside(torso, glow(150, 440, 170, top.light)) : '',
    folds(torso, top, ['60,880,0 30,640,18 70,420,0', '-70,880,0 -100,680,16 -60,500,0']),
    head,
    holds,
    ...(woman.liftedArm ? liftedArm(woman, woman.liftedArm, shawl) : [nearArm(woman), shawl]),
    over,
  );
}

function farArm({ top, farArm, farBend, farHand }: HalfWoman): string {
  const inShade = { ...top, base: top.shade, light: top.base };
  return farArm ? arm(farArm, inShade, farBend, farHand) : '';
}

function nearArm({ top, nearArm, nearBend, nearHand }: HalfWoman): string {
  const hanging = '-120,270,118 -168,460,108 -176,700,90 -170,900,60';
  return arm(nearArm ?? hanging, top, nearBend, nearHand);
}

/** The upper arm comes from under the shawl, the forearm goes over it. */
function liftedArm(
  { top, nearBend, nearHand }: HalfWoman,
  points: string,
  shawl: string,
): string[] {
  const [elbow] = points.split(' ');
  const upperArm = fill(limb(`-120,270,118 ${elbow}`), blend(60, top.base, top.light));
  return [upperArm, shawl, arm(points, top, nearBend, nearHand)];
}
