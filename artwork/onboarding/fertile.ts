/*
 * Layers a seated figure from back to front, each later piece covering the earlier ones. The
 * calendar leaf lies over the skirt but under the head, sleeve and hand. Head and shawl come from
 * one bust call yet are painted apart, with the near sleeve between them, and the hand closes the
 * list so that it covers the sleeve's end at 652,722.
 */
import { bust } from '../figure/bust';
import { restingHand } from '../figure/hands';
import { folds, thrownShawl } from '../figure/scarf';
import { peach, sage, skin, teal } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, place } from '../kit/paint';
import { calendarLeaf, fertileDays } from '../props/calendar';

/** In green clothes she reads the dates of her cycle from a calendar leaf. */
export function fertile(): string {
  const { head, shawl } = bust({ x: 520, y: 225, scale: 1.12 }, thrownShawl(peach));
  const torso = shape(
    '390,420 480,380 580,390 660,450 680,560 670,700 620,840 350,850 320,660 350,500',
  );
  const skirt = shape(
    '330,770 500,820 660,800 830,825 940,880 980,950 940,990 600,996 270,990 200,945 215,860 260,795',
  );
  // The right part lies beneath the skirt, so this must be painted first; only the toes stick out
  // on the left.
  const foot = shape('250,935 190,945 145,968 138,986 180,994 290,992');
  return [
    fill(torso, blend(20, sage.shade, sage.base)),
    fill(foot, blend(0, skin.shade, skin.base)),
    fill(skirt, blend(30, teal.base, teal.shade)),
    folds(skirt, teal, ['280,965,0 440,890,30 700,860,0', '560,985,0 720,920,20 900,930,0']),
    place({ x: 855, y: 680, turn: 7 }, calendarLeaf(fertileDays, teal.base)),
    head,
    fill(limb('390,500,130 382,700,108 510,770,80 652,722,56'), blend(60, sage.base, sage.light)),
    fill(limb('420,620,0 450,706,12 560,724,0'), sage.shade, 0.7),
    shawl,
    place({ x: 652, y: 718, turn: -16, scale: 0.95 }, restingHand()),
  ].join('');
}
