/*
 * Composes four pictures as SVG markup: two of a figure by a fence or a window, one of a hanging
 * drop and one of a figure lifting bottles. Each function takes no arguments, prepares its
 * repeated parts and then joins a list from back to front, since later markup paints over earlier.
 * Arm points and hand contents are written in the figure's own frame, so they move and scale with
 * it.
 */
import { halfWoman } from '../figure/halfWoman';
import { closedHand } from '../figure/hands';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, greyingHair, lilac, peach, plum, rose, sage, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, fill, place } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { disc, hills, openWindow, table, wall } from '../places/room';
import { drop } from '../props/drop';
import { stem, tulip } from '../props/flowers';
import { glassOfMilk } from '../props/food';
import { leaf } from '../props/seedling';

export function gardenGate(): string {
  const foliage = ['#F2B36B', '#E98F62', '#F6CB86', '#DB7A5C'];
  // The index stays between 0 and 3, so the fallback colour is not reached; it only satisfies the
  // type checker.
  const crown = scatter(46, 250, 170).map(({ x, y }, i) =>
    fill(ellipse(x, y, 48), foliage[i % 4] ?? '', 0.9),
  );
  // Six bars stand 74 apart from x 610 to 980. Their tops follow half a sine wave: y is 430 at
  // both ends and about 382 for the middle two. The two rails below run from 596 to 1016, so they
  // have to grow if bars are added.
  const bars = Array.from({ length: 6 }, (_, i) => {
    const x = 610 + i * 74;
    return fill(
      box(x, 430 - 50 * Math.sin((i / 5) * Math.PI), 20, 700, 10),
      blend(0, '#FFFFFF', cream.shade),
    );
  });
  const fallen = [
    { x: 150, y: 250, turn: 30 },
    { x: 110, y: 560, turn: 80 },
    { x: 610, y: 330, turn: 110 },
    { x: 690, y: 400, turn: 20 },
    { x: 730, y: 620, turn: 150 },
    { x: 960, y: 610, turn: 60 },
  ];
  // The second index wraps too: the fourth leaf pairs colour 3 with colour 0.
  const falling = fallen.map((at, i) =>
    place({ ...at, scale: 0.46 }, leaf(foliage[i % 4], foliage[(i + 1) % 4])),
  );
  return [
    wall('apricot', 760, 260),
    hills(560, '#F0D6A8', '#E3B98A'),
    fill(limb('960,900,70 940,500,50 900,240,30'), '#9B6B5C'),
    place({ x: 880, y: 130 }, ...crown),
    ...bars,
    fill(box(596, 520, 420, 22, 10), cream.light),
    fill(box(596, 700, 420, 22, 10), cream.light),
    ...falling,
    halfWoman(
      { x: 390, y: 330, scale: 0.9 },
      {
        shawl: openShawl(teal),
        top: plum,
        hair: greyingHair,
        nearArm: '-120,270,118 -170,450,104 40,520,80 210,420,54',
      },
    ),
  ].join('');
}

export function fanAtTheWindow(): string {
  // Nine blades share one pivot at x 66 and turn from -68 to 68 degrees in steps of 17. Even ones
  // take the base tone, so both outer blades match. The disc comes last to cover the point where
  // they meet.
  const fan = [
    ...Array.from({ length: 9 }, (_, i) =>
      place(
        { x: 66, turn: (i - 4) * 17 },
        fill(
          shape('0,0! 190,-28 196,0 190,28'),
          blend(0, rose.shade, i % 2 ? rose.light : rose.base),
        ),
      ),
    ),
    fill(ellipse(70, 0, 12), plum.shade),
  ].join('');
  // Each wisp sits 64 left of and 60 below the one before, with opacity falling 0.7, 0.55, 0.4.
  const warmth = [0, 1, 2].map((i) =>
    fill(
      limb(
        `${286 - i * 64},${400 + i * 60},0 ${232 - i * 64},${320 + i * 60},18 ${276 - i * 64},${230 + i * 60},22 ${226 - i * 64},${130 + i * 60},0`,
      ),
      rose.base,
      0.7 - i * 0.15,
    ),
  );
  return [
    wall('sky', 760, 300),
    openWindow(800, 690, 360, 520, 'day', hills(-170, '#CBE2C8', '#A5CBB0')),
    ...warmth,
    halfWoman(
      { x: 400, y: 340, scale: 0.92 },
      {
        shawl: openShawl(lilac),
        top: teal,
        hair: greyingHair,
        nearArm: '-120,270,118 -160,450,104 40,500,80 150,380,54',
        // The fan precedes the hand in the string, so the fingers close over it.
        nearHand: () => fan + closedHand(),
      },
    ),
  ].join('');
}

export function dropFromLeaf(): string {
  return [
    wall('mint', 560, 360),
    disc('#FFFFFF', 540, 430, 310, 0.45),
    fill(limb('1200,40,26 980,110,20 860,170,14'), sage.shade),
    place({ x: 900, y: 150, turn: 156, scale: 3.9, mirror: false }, leaf('#B7DDB5', '#5C9A79')),
    place(
      { x: 530, y: 400, scale: 0.62 },
      drop({ light: '#FFFFFF', base: '#BFE2F0', shade: '#7FBAD6' }),
    ),
    stem(
      '530,700,20 540,850,18 530,1200,16',
      { x: 538, y: 850, turn: -34 },
      { x: 534, y: 880, turn: 30, mirror: true },
    ),
    place({ x: 530, y: 712, scale: 1.15 }, tulip(rose, 0.8)),
  ].join('');
}

export function bottlesAsWeights(): string {
  // Body and cap are both centred on x 45. The cap reaches down to -90 while the body starts at
  // -96, and that overlap leaves no gap between them.
  const bottle = [
    fill(box(22, -96, 46, 192, 16), blend(0, '#CFE9F3', '#8FC6DD')),
    fill(box(30, -120, 30, 30, 6), rose.base),
  ].join('');
  const lifting = () => bottle + closedHand();
  return [
    wall('lilac', 540, 260),
    halfWoman(
      { x: 500, y: 330, scale: 0.88 },
      {
        shawl: thrownShawl(peach),
        top: teal,
        hair: greyingHair,
        farArm: '110,240,104 230,400,92 290,250,56',
        farHand: lifting,
        liftedArm: '-190,440,108 -290,330,84 -282,214,56',
        nearHand: lifting,
      },
    ),
    table(750, cream),
    shadow(850, 800, 160),
    place({ x: 850, y: 800, scale: 0.8 }, glassOfMilk(0.8)),
  ].join('');
}
