import type { Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, stroke } from '../kit/paint';

/** Folds are slim leaves of shade and light, cut off where the cloth ends. */
export function folds(cloth: string, tones: Tones, shaded: string[], lit: string[] = []): string {
  return inside(
    cloth,
    ...shaded.map((points) => fill(limb(points), tones.shade, 0.5)),
    ...lit.map((points) => fill(limb(points), tones.light, 0.55)),
  );
}

/**
 * A shawl laid loosely over the head and thrown over the near shoulder, for the head that
 * is turned to the right; same origin as the head. What lies behind the neck comes apart
 * from what covers the hair.
 */
export function looseScarf(tones: Tones): { behind: string; over: string } {
  const outline =
    '0,-158 66,-142 110,-78 115,10 106,84 124,140 170,196 150,268 40,310 -80,300 -172,256 -192,196 -152,130 -134,40 -142,-50 -106,-122 -54,-152';
  const opening =
    '4,-128 56,-112 87,-58 89,10 82,70 80,120 50,168 4,186 -44,172 -84,124 -104,60 -109,-10 -95,-76 -50,-118';
  const wrap = shape(
    '-146,104! -92,166 0,206 80,180 112,122! 170,176 176,246 84,312 -60,322 -176,274 -206,200 -180,140',
  );
  const hood = shape(outline) + shape(opening);
  return {
    behind: fill(shape(opening), tones.deep) + stroke(shape(opening), tones.deep, 14),
    over: [
      `<g fill-rule="evenodd" clip-rule="evenodd">${fill(hood, blend(20, tones.base, tones.light))}`,
      folds(hood, tones, [
        '-40,-140,0 -116,-80,14 -122,30,10 -130,120,0',
        '70,-110,0 104,-20,9 96,100,0',
      ]),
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
