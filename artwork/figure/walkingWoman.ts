/*
 * Adds legs, shoes and a flying scarf end to halfWoman, which shares their origin and is painted
 * last. Her coat ends at 900 while the legs begin at 860, so it hides their tops; a shorter coat
 * has to keep that overlap.
 */
import { plum, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, place } from '../kit/paint';
import { halfWoman } from './halfWoman';
import { folds, thrownShawl } from './scarf';

/** She walks to the right, her scarf in the wind; eyes at the origin, feet 1180 below. */
export function walkingWoman(scarf: Tones, coat: Tones, trousers: Tones): string {
  const flying = shape(
    '-90,150! -190,130 -300,170 -400,120 -520,150! -500,220 -520,290! -420,270 -310,320 -200,290 -100,280!',
  );
  // Drawn once around an origin of its own and placed for both feet; the front sole comes to 1160
  // + 22 = 1182.
  const shoe = shape('-34,-30 20,-30 70,-8 96,8 94,22 -36,22');
  return [
    fill(limb('-90,860,110 -130,1010,84 -190,1130,60'), trousers.shade),
    place({ x: -196, y: 1146, turn: 24 }, fill(shoe, plum.deep)),
    fill(limb('40,860,116 80,1010,88 86,1140,64'), blend(90, trousers.base, trousers.light)),
    place({ x: 90, y: 1160 }, fill(shoe, plum.shade)),
    fill(flying, blend(10, scarf.shade, scarf.base)),
    folds(
      flying,
      scarf,
      ['-480,190,0 -320,230,16 -150,200,0'],
      ['-480,240,0 -330,282,10 -170,250,0'],
    ),
    halfWoman(
      {},
      {
        shawl: thrownShawl(scarf),
        top: coat,
        nod: 0,
        length: 900,
        farArm: '90,240,104 170,410,88 220,540,56',
        nearArm: '-120,270,118 -176,440,100 -150,600,56',
      },
    ),
  ].join('');
}
