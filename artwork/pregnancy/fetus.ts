import { restingHand } from '../figure/hands';
import { blush, cream, hair, lips, rose, skin } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, place, radiate, stroke } from '../kit/paint';

/** How a fetus is built at one stage of its growth. */
type Build = {
  /** Half the length of the head, in a square of 512. */
  head: number;
  /** Of trunk and limbs: 0 is slender, 1 is a child soon to be born. */
  fullness: number;
  /** Down on the head, from 0 to 1. */
  down?: number;
  /** The white cover of the skin. */
  vernix?: boolean;
};

/** A fetus curled up on its side, looking to the left, in a square of 512. */
export function fetus({ head, fullness, down = 0, vernix }: Build): string {
  const width = (slender: number, full: number) => slender + (full - slender) * fullness;
  const trunk = limb(
    `276,196,${width(56, 92)} 336,252,${width(104, 168)} 338,336,${width(112, 190)} 296,398,${width(84, 140)}`,
  );
  const legs = {
    thigh: `304,388,${width(62, 118)} 158,${width(322, 312)},${width(40, 84)}`,
    shin: `158,${width(322, 312)},${width(38, 78)} 214,424,${width(22, 44)}`,
  };
  const upperArm = limb(`306,246,${width(34, 70)} 236,${width(306, 312)},${width(25, 52)}`);
  const forearm = limb(`236,${width(306, 312)},${width(25, 52)} 166,262,${width(17, 34)}`);
  const ends = width(0.78, 1.3);
  const handOnMouth = fullness > 0;
  const drawing = [
    cord(),
    place({ x: 34, y: -10 }, leg(legs, ends, true)),
    // Between the shins nothing shows through.
    fill(shape(`158,${width(322, 312)}! 192,${width(312, 302)}! 248,414! 214,424!`), skin.shade),
    // The other arm and the chest, in the shade of this one.
    fill(limb('218,236,64 262,300,100 276,350,80'), blend(90, skin.shade, skin.base)),
    fill(
      limb(`256,236,${width(60, 90)} 226,280,${width(40, 70)} 184,262,${width(18, 36)}`),
      skin.shade,
    ),
    fill(trunk, blend(20, skin.light, skin.base)),
    inside(
      trunk,
      blur(18, stroke(line('312,170 402,250 410,350 330,460'), skin.shade, 44, 0.7)),
      blur(8, place({ y: -9 }, fill(limb(legs.thigh), skin.shade, 0.55))),
      blur(8, place({ x: 3, y: 9 }, fill(upperArm, skin.shade, 0.5))),
      vernix ? cover() : '',
    ),
    leg(legs, ends),
    place({ x: 214, y: 154, scale: head / 100, turn: -16 }, profile(down, handOnMouth)),
    place({ x: 166, y: 262, scale: ends * 0.36, turn: -122 }, restingHand()),
    fill(forearm, blend(20, skin.light, skin.base)),
    fill(upperArm, blend(-50, skin.base, skin.light)),
  ];
  return place({ x: 26, y: 8 }, ...drawing);
}

function leg({ thigh, shin }: { thigh: string; shin: string }, ends: number, far = false): string {
  const tone = far ? skin.shade : skin.base;
  const light = far ? skin.base : skin.light;
  const toes = [0, 1, 2, 3, 4].map((toe) =>
    ellipse(-51 + toe * 1.5, 10 - toe * 6, 5.6 - toe * 0.6),
  );
  const foot = limb('4,2,32 -16,3,25 -36,0,28');
  return [
    fill(limb(shin), blend(70, light, tone)),
    place(
      { x: 214, y: 426, scale: ends, turn: -14 },
      ...[...toes, foot].map((path) => fill(path, blend(20, light, tone))),
    ),
    fill(limb(thigh), blend(30, light, tone)),
  ].join('');
}

/** Small and dull patches, or they look like light on something wet. */
const cover = () =>
  blur(
    6,
    ...[
      '330,204,8 352,218,14 368,238,6',
      '378,250,6 390,276,13 394,300,5',
      '344,240,5 356,258,10 360,276,5',
      '390,318,5 388,342,12 376,362,5',
      '366,296,5 370,314,9 366,330,5',
      '322,238,4 328,254,8 330,268,4',
      '340,300,4 344,322,9 340,338,4',
      '362,374,5 346,388,10 330,396,4',
    ].map((patch) => fill(limb(patch), cream.light, 0.42)),
  );

function cord(): string {
  const path = limb('262,330,20 176,300,20 104,334,19 52,300,18 66,236,16 22,190,10');
  return fill(path, blend(0, `${rose.light}00`, rose.light, rose.base, rose.base));
}

/** A head of 100 from its middle to its edge. */
function profile(down: number, handOnMouth: boolean): string {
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
      down ? blur(9, fill(shape(crown), hair.light, down)) : '',
    ),
    stroke(line('-78,16 -64,24 -48,20'), hair.shade, 5),
    stroke(line('-84,-12 -68,-20 -52,-18'), skin.shade, 5, 0.8),
    handOnMouth ? '' : stroke(line('-91,57 -84,58 -78,55'), lips, 4.5),
    fill(shape('18,6 38,6 44,26 32,46 18,42 16,24'), blend(40, skin.light, skin.base)),
    stroke(line('26,16 36,22 32,36'), skin.shade, 4, 0.8),
  ].join('');
}
