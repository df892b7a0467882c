import { restingHand } from '../figure/hands';
import { blush, cream, hair, lips, rose, skin } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, place, radiate, stroke } from '../kit/paint';

/** How a fetus is built at one stage of its growth; limbs are points with their width. */
export interface Build {
  /** Half the length of the head. */
  head: number;
  /** Where the head's middle lies. */
  headAt: [number, number];
  headTurn?: number;
  /** From the neck to the rump. */
  body: string;
  /** Hip, knee and ankle. */
  leg: [string, string, string];
  /** Shoulder, elbow and wrist. */
  arm: [string, string, string];
  /** Of hands and feet. */
  ends?: number;
  /** Down on the head, from 0 to 1. */
  down?: number;
  /** The white cover of the skin. */
  vernix?: boolean;
}

/** A fetus curled up on its side, looking to the left, in a square of 512. */
export function fetus({ head, headAt, headTurn, body, leg, arm, ends = 0.3, ...look }: Build) {
  const [x, y] = headAt;
  const [hip, knee, ankle] = leg;
  const [shoulder, elbow, wrist] = arm;
  const trunk = limb(body);
  const thigh = limb(`${hip} ${knee}`);
  const upperArm = limb(`${shoulder} ${elbow}`);
  return [
    cord(),
    place({ x: 26, y: -16 }, lowerLeg(knee, ankle, ends, true)),
    fill(trunk, blend(10, skin.light, skin.base)),
    inside(
      trunk,
      blur(16, stroke(line('300,180 400,250 410,350 330,450'), skin.shade, 46, 0.75)),
      blur(9, place({ x: 4, y: -14 }, fill(thigh, skin.shade, 0.7))),
      blur(9, place({ x: 4, y: 12 }, fill(upperArm, skin.shade, 0.6))),
      look.vernix ? cover() : '',
    ),
    place({ x, y, scale: head / 100, turn: headTurn }, profile(look.down)),
    lowerLeg(knee, ankle, ends),
    fill(thigh, blend(0, skin.light, skin.light, skin.base)),
    fill(upperArm, blend(70, skin.light, skin.light, skin.base)),
    hand(elbow, wrist, ends),
    fill(limb(`${elbow} ${wrist}`), blend(90, skin.light, skin.base)),
  ].join('');
}

const numbers = (point: string) => point.split(',').map(Number) as [number, number, number];

function direction(from: string, to: string): number {
  const [x1, y1] = numbers(from);
  const [x2, y2] = numbers(to);
  return (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
}

function hand(elbow: string, wrist: string, scale: number): string {
  const [x, y] = numbers(wrist);
  return place({ x, y, scale, turn: direction(elbow, wrist) }, restingHand());
}

function lowerLeg(knee: string, ankle: string, scale: number, far = false): string {
  const [x, y] = numbers(ankle);
  const paint = far ? blend(90, skin.base, skin.shade) : blend(90, skin.light, skin.base);
  const toes = [0, 1, 2, 3, 4].map((toe) => ellipse(-92 + toe * 5, 26 - toe * 17, 13 - toe * 1.2));
  const foot = shape('30,-30 34,10 20,36 -20,42 -70,44 -96,30 -92,-20 -66,-50 -20,-44');
  return [
    place(
      { x, y, scale, turn: direction(knee, ankle) + 90 },
      ...[foot, ...toes].map((path) => fill(path, far ? skin.shade : skin.base)),
    ),
    fill(limb(`${knee} ${ankle}`), paint),
  ].join('');
}

const cover = () =>
  blur(
    5,
    fill(limb('310,210,0 352,250,34 372,320,26 356,380,0'), cream.light, 0.75),
    fill(limb('270,300,0 300,330,22 300,360,0'), cream.light, 0.6),
  );

function cord(): string {
  const path = limb('270,330,17 190,322,17 118,276,17 74,316,16 84,392,14 52,452,8');
  return fill(path, blend(120, rose.base, rose.light, `${rose.light}00`));
}

/** A head of 100 from its middle to its edge. */
function profile(down = 0): string {
  const outline = shape(
    '70,86 104,20 84,-66 10,-104 -62,-80 -94,-22 -92,8 -108,28 -95,38 -99,48 -92,56 -96,66 -82,88 -30,102 30,110',
  );
  const crown = '-70,-90 10,-124 124,-80 130,40 74,54 62,-6 26,-52 -34,-70';
  return [
    fill(outline, radiate([skin.light, skin.light, skin.base], 0.36, 0.4, 0.75)),
    inside(
      outline,
      blur(10, fill(ellipse(-52, 46, 24, 17), blush, 0.42)),
      blur(12, fill(shape('110,-40 120,60 60,120 20,110 80,60 86,-20'), skin.shade, 0.6)),
      down ? blur(7, fill(shape(crown), hair.light, down)) : '',
    ),
    stroke(line('-78,16 -64,24 -48,20'), hair.shade, 5),
    stroke(line('-84,-12 -68,-20 -52,-18'), skin.shade, 5, 0.8),
    stroke(line('-91,57 -84,58 -78,55'), lips, 4.5),
    fill(shape('18,6 38,6 44,26 32,46 18,42 16,24'), blend(40, skin.light, skin.base)),
    stroke(line('26,16 36,22 32,36'), skin.shade, 4, 0.8),
  ].join('');
}
