/*
 * Shows a head and shawl beside a blanket whose outline alone suggests the body. The blanket is
 * painted after them, so that it covers the lower end of the shawl.
 */
import type { Tones } from '../kit/colours';
import { shape } from '../kit/curves';
import { blend, fill } from '../kit/paint';
import { bust } from './bust';
import { folds, thrownShawl } from './scarf';

/** Asleep under a blanket, head to the left at 250,470; about 1000 wide, the bed at 700. */
export function sleepingWoman(scarf: Tones, blanket: Tones): string {
  const { head, shawl } = bust({ x: 250, y: 480, turn: -68, mirror: true }, thrownShawl(scarf), 2);
  const cover = shape(
    '380,470 470,400 620,404 780,360 930,390 1060,470 1180,560 1230,700 1000,760 600,770 400,740 390,600',
  );
  // Starts at the corner 380,470 of the cover and is painted after the folds, so that none of them
  // runs across it.
  const fold = shape('380,470 450,396 520,400 500,520 480,640 470,764 400,744 376,600');
  return [
    head,
    shawl,
    fill(cover, blend(60, blanket.light, blanket.base)),
    folds(cover, blanket, [
      '560,750,0 660,600,30 820,420,0',
      '760,760,0 900,620,30 1000,470,0',
      '1000,740,0 1080,650,22 1120,560,0',
    ]),
    fill(fold, blend(60, '#FFFFFF', blanket.light)),
  ].join('');
}
