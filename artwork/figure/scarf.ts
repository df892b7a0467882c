import type { Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, stroke } from '../kit/paint';

/** What lies behind the neck comes apart from what covers the hair and the shoulders. */
export type Shawl = {
  behind: string;
  over: string;
};

/** Folds are slim leaves of shade and light, cut off where the cloth ends. */
export function folds(cloth: string, tones: Tones, shaded: string[], lit: string[] = []): string {
  return inside(
    cloth,
    ...shaded.map((points) => fill(limb(points), tones.shade, 0.5)),
    ...lit.map((points) => fill(limb(points), tones.light, 0.55)),
  );
}

// The shawls fit the head that is turned to the right and have its origin.
const crown = '-146,40 -146,-50 -114,-124 -60,-158 -6,-162 64,-146 112,-84 120,10 120,80';
const aroundFace = '82,70 89,10 87,-58 56,-112 4,-128 -50,-118 -95,-76 -109,-10 -104,60 -84,124';
const hoodFolds = ['-40,-140,0 -116,-80,14 -122,30,10 -130,120,0', '70,-110,0 104,-20,9 96,100,0'];

const liningOf = (opening: string, tones: Tones) =>
  fill(opening, tones.deep) + stroke(opening, tones.deep, 14);

/** Laid loosely over the head and thrown over the near shoulder. */
export function thrownShawl(tones: Tones): Shawl {
  const opening = shape(`${aroundFace} -44,172 4,186 50,168 80,120`);
  const hood =
    shape(`${crown} 140,140 176,196 150,268 40,310 -80,300 -172,256 -196,196 -166,130`) + opening;
  const wrap = shape(
    '-152,96! -92,166 0,206 80,180 122,112! 170,176 176,246 84,312 -60,322 -176,274 -206,200 -180,140',
  );
  return {
    behind: liningOf(opening, tones),
    over: [
      `<g fill-rule="evenodd" clip-rule="evenodd">${fill(hood, blend(20, tones.base, tones.light))}`,
      folds(hood, tones, hoodFolds),
      '</g>',
      fill(wrap, blend(30, tones.base, tones.light)),
      folds(
        wrap,
        tones,
        ['-168,128,0 -100,212,16 10,246,12 120,190,0', '-196,190,0 -120,268,18 0,296,12 110,262,0'],
        ['-60,196,0 10,220,8 90,190,0'],
      ),
    ].join(''),
  };
}

/** Both ends hang down in front, one longer than the other. */
export function openShawl(tones: Tones): Shawl {
  const cloth = shape(
    `${crown} 138,140 178,210 186,320 170,450 150,470 84,462! 92,340 78,220 62,170 80,120 ${aroundFace} -66,180 -76,260 -70,380 -84,520 -110,580 -190,566! -214,420 -212,260 -190,150`,
  );
  return {
    behind: liningOf(shape(`${aroundFace} -60,172 4,186 50,168 80,120`), tones),
    over: [
      fill(cloth, blend(20, tones.base, tones.light)),
      folds(cloth, tones, [
        ...hoodFolds,
        '-150,150,0 -160,300,20 -150,560,0',
        '-104,120,0 -108,240,12 -112,400,0',
        '110,130,0 146,260,16 128,450,0',
      ]),
    ].join(''),
  };
}
