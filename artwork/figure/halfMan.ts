/*
 * Puts a man together from flat SVG pieces in one placed group, later ones over earlier ones. The
 * far arm comes first and so disappears behind the torso; the near arm comes last and lies over
 * it. Only the head turns with the nod, about the origin between the eyes, while neck and collar
 * stay still.
 */
import { blush, hair, lips, skin, type Tones } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, type Placement, place, stroke } from '../kit/paint';
import { arm } from './arm';

type HalfMan = {
  shirt: Tones;
  /**
   * Points as arm takes them; the last two also aim and size the hand. The hanging arm that stands
   * in when this is left out ends in -216,700 and -210,900,84, so its hand points down at about 88
   * degrees and is 84 / 60 = 1.4 times its drawn size.
   */
  nearArm?: string;
  /**
   * Drawn one tone darker than the shirt, and not at all when left out.
   */
  farArm?: string;
  nearBend?: number;
  nod?: number;
};

/** A man from the hips up, turned to the right; the origin lies between his eyes. */
export function halfMan(
  at: Placement,
  { shirt, nearArm, farArm, nearBend, nod = 4 }: HalfMan,
): string {
  const torso = shape(
    '-170,200 -90,160 50,165 150,214 182,320 176,480 180,900! -236,900! -226,600 -222,420 -212,290',
  );
  const neck = shape('-58,50 -56,140 -76,190 0,226 76,190 52,130 46,60');
  return place(
    at,
    farArm ? arm(farArm, { ...shirt, base: shirt.shade, light: shirt.base }) : '',
    fill(torso, blend(15, shirt.shade, shirt.base)),
    fill(neck, blend(90, skin.deep, skin.shade)),
    fill(shape('-84,172! -40,150 4,232! -30,262 -76,224'), shirt.light),
    fill(shape('84,176! 48,150 4,232! 34,258 78,224'), shirt.light),
    place({ turn: nod }, shortHairedHead()),
    arm(nearArm ?? '-166,290,126 -214,470,112 -216,700,92 -210,900,84', shirt, nearBend),
  );
}

function shortHairedHead(): string {
  const face = shape(
    '-10,-100 48,-88 68,-42 68,0 73,32 63,78 40,108 12,114 -20,105 -56,70 -72,20 -74,-28 -56,-80',
  );
  // Reaches down to 119, below the chin at 114; the face that it is painted inside cuts off the
  // rest.
  const beard = shape(
    '-74,0! -64,34 -36,58 0,62 22,58 44,60 74,34! 66,80 42,112 12,119 -22,110 -60,74',
  );
  const top = shape(
    '-84,24! -100,-40 -84,-104 -30,-138 40,-132 80,-98 80,-50 66,-30! 58,-60 20,-74 -24,-70 -52,-46 -62,-10',
  );
  return [
    fill(ellipse(-78, 22, 14, 21), skin.shade),
    fill(face, blend(20, skin.shade, skin.base)),
    inside(
      face,
      blur(10, fill(ellipse(-18, 46, 18, 11), blush, 0.35)),
      fill(beard, hair.base, 0.82),
    ),
    fill(top, blend(80, hair.light, hair.base)),
    fill(limb('-60,-80,0 -10,-112,9 56,-100,0'), hair.light, 0.7),
    stroke(line('-35,18 -18,26 1,23'), hair.shade, 4.2),
    stroke(line('36,23 49,26 60,18'), hair.shade, 4.2),
    fill(limb('-42,-8,4 -20,-17,8 4,-11,5'), hair.base, 0.9),
    fill(limb('34,-12,5 48,-17,8 62,-10,4'), hair.base, 0.9),
    stroke(line('26,26 35,46 25,51'), skin.deep, 3.6, 0.7),
    stroke(line('6,78 20,82 34,77'), lips, 4.4),
  ].join('');
}
