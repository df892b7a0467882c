/*
 * Draws five still lifes of fruit, flowers and drops as strings of SVG markup. Each function first
 * works out its repeated or reused parts, then joins them behind one another in an array where a
 * later piece covers an earlier one. Main shapes are mostly drawn around their own origin and then
 * placed, so their inner coordinates count from the middle of the object.
 */
import { cream, lilac, peach, plum, rose, type SoftTones, sage, type Tones } from '../kit/colours';
import { ellipse, limb, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, blur, fill, place, radiate, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { disc, table, wall } from '../places/room';
import { drop } from '../props/drop';
import { openFlower, petal, stem, tulip } from '../props/flowers';
import { leaf } from '../props/seedling';

/** Womb and ovaries as a flower between two buds. */
export function flowerBetweenBuds(): string {
  // One half of the picture, drawn to the right of its origin and placed at x 540; the mirrored
  // call gives the other half. Both halves therefore stay alike whatever is changed here. The arm
  // starts at 40, not 0, and the stem and large tulip painted later stand in the space between.
  const side = (mirror: boolean) =>
    place(
      { x: 540, y: 0, mirror },
      fill(limb('40,330,22 120,262,18 220,270,15 262,350,12'), blend(0, sage.base, sage.shade)),
      place({ x: 262, y: 340, turn: 172, scale: 0.62 }, tulip(peach, 0)),
      place({ x: 200, y: 264, turn: -30, scale: 0.7 }, leaf()),
    );
  return [
    wall('blush'),
    disc('#FFFFFF', 540, 420, 320, 0.5),
    side(false),
    side(true),
    stem(
      '540,500,24 548,640,20 536,1100,18',
      { x: 545, y: 680, turn: -32 },
      { x: 540, y: 740, turn: 30, mirror: true },
    ),
    place({ x: 540, y: 520, scale: 1.45 }, tulip(rose, 0.45)),
  ].join('');
}

/**
 * The skin blends from light through base to shade, and the stalk takes shade alone so that it
 * stays darker than the lit side of the fruit.
 */
const fig: Tones = { light: '#A98AC0', base: '#7D5C98', shade: '#593E73', deep: '#3F2A55' };

export function fruitWithSeeds(): string {
  const seeds = Array.from({ length: 11 }, (_, i) => {
    const angle = (i / 11) * 2 * Math.PI;
    // Eleven seeds go once round an ellipse: i = 0 stands at 146,0 and the neighbours follow about
    // 80 apart. With a radius of 25 a seed reaches 171 across and 165 down, just inside the flesh
    // of 178 by 172. Larger seeds or a wider ring would run into the pale rim.
    const [x, y] = [146 * Math.cos(angle), 140 * Math.sin(angle)];
    return fill(ellipse(x, y, 25), radiate(['#FFFFFF', '#F5C8BE', '#E58E88'], 0.6, 0.3, 0.8));
  });
  const small = scatter(26, 84, 80).map(({ x, y }) => fill(ellipse(x, y, 6), '#FBE3C6', 0.9));
  return [
    wall('stone'),
    table(640, sage),
    shadow(540, 690, 480),
    place(
      { x: 540, y: 440 },
      fill(limb('0,-230,30 10,-280,24 34,-310,20'), fig.shade),
      place({ x: 16, y: -280, turn: -10, scale: 1.5 }, leaf()),
      fill(
        shape('0,-250 130,-200 226,-60 220,90 120,214 0,244 -120,214 -220,90 -226,-60 -130,-200'),
        blend(40, fig.light, fig.base, fig.shade),
      ),
      fill(ellipse(0, 4, 192, 186), cream.light),
      fill(ellipse(0, 4, 178, 172), radiate(['#E98C86', '#F2ADA2', '#F9D2C6'])),
      ...seeds,
      ...small,
    ),
  ].join('');
}

export function petalsOutside(): string {
  const loose = [
    { x: 230, y: 300, turn: -50 },
    { x: 300, y: 600, turn: 200 },
    { x: 830, y: 250, turn: 60 },
    { x: 860, y: 560, turn: 130 },
    { x: 700, y: 690, turn: 170 },
  ];
  // All shadows are painted before the first petal, so no shadow darkens a neighbouring petal. The
  // y after the spread replaces the petal's own, as in 300 to 314, and the shadow keeps the same x
  // and turn.
  return [
    wall('plum', 540, 420),
    blur(
      8,
      ...loose.map((at) =>
        place(
          { ...at, y: at.y + 14, scale: 0.8 },
          fill(shape('0,0! 34,-46 30,-96 0,-122 -30,-96 -34,-46'), '#2C1B45', 0.4),
        ),
      ),
    ),
    ...loose.map((at) => place({ ...at, scale: 0.8 }, petal(rose))),
    place({ x: 540, y: 440, scale: 1.75 }, openFlower(rose, 9)),
  ].join('');
}

export function pearWithPebbles(): string {
  // Filled twice, once as skin and once at 0.92 as flesh, so the skin shows as a rim: 196 shrinks
  // to about 180 at the widest point, which leaves some 16 units.
  const pear = shape(
    '0,-250 60,-220 84,-130 150,-20 196,90 170,210 80,262 -80,262 -170,210 -196,90 -150,-20 -84,-130 -60,-220',
  );
  const hollow = shape('0,-130 34,-60 84,40 92,130 40,180 -40,180 -92,130 -84,40 -34,-60');
  return [
    wall('sand'),
    table(660, peach),
    shadow(540, 706, 430),
    place(
      { x: 540, y: 440 },
      fill(limb('0,-240,18 4,-290,16 26,-326,14'), plum.shade),
      place({ x: 12, y: -290, turn: -12, scale: 1.3 }, leaf()),
      fill(pear, blend(30, '#C9D98F', '#E9E2A0', '#B7BF6A')),
      place({ scale: 0.92, y: 4 }, fill(pear, blend(60, '#FFFBEA', '#F8EBC4'))),
      fill(hollow, blend(90, '#F7CBB4', '#EFA594')),
      fill(ellipse(-122, 96, 38, 34), radiate([lilac.light, lilac.shade], 0.65, 0.3, 0.8)),
      fill(ellipse(112, 200, 27, 25), radiate([lilac.light, lilac.shade], 0.65, 0.3, 0.8)),
    ),
  ].join('');
}

export function fourDrops(): string {
  const tones: SoftTones[] = [
    { light: '#FFFFFF', base: '#FFFFFF', shade: '#E9E3EE' },
    { light: '#FFF9EC', base: '#FBEBD0', shade: '#EFD3AC' },
    { light: '#FFFFFF', base: '#D6EBF5', shade: '#A9D0E6' },
    { light: '#FFFBE0', base: '#FBEDA9', shade: '#EBD377' },
  ];
  return [
    wall('orchid'),
    stroke('M-100 300C200 352 880 352 1200 300', plum.base, 7),
    ...tones.map((tone, i) => {
      // Four drops at 255, 445, 635 and 825, evenly about the middle at 540. The blurred ellipses
      // below repeat the same sum, so a new start or spacing has to go into both places.
      const x = 255 + i * 190;
      return place({ x, y: 480, scale: 1.45 }, drop(tone));
    }),
    ...tones.map((_, i) => blur(8, fill(ellipse(255 + i * 190, 620, 52, 10), plum.shade, 0.18))),
  ].join('');
}
