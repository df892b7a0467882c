/*
 * Draws seven covers about closeness and contraception as strings of SVG markup, some with flowers
 * or people, others with wrappers, packs and clocks. Where a motif repeats, a local helper or
 * constant builds it, and the returned array lays the pieces from back to front. Several outlines
 * are used more than once, as shadow, rim or clip, so one change to them shows in more than one
 * layer.
 */
import { halfMan } from '../figure/halfMan';
import { halfWoman } from '../figure/halfWoman';
import { thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, type Tones, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, blur, fill, inside, place, stroke } from '../kit/paint';
import { disc, sprig, table, wall } from '../places/room';
import { arc, clock } from '../props/clock';
import { stem, tulip } from '../props/flowers';
import { blisterPack, tablet } from '../props/medicines';
import { speech } from '../props/speech';

export function budOpening(): string {
  // One flower with its stem, raised by height: for 110 the tulip stands at 502 and the stem
  // starts at 490, its tip 12 above the tulip's origin and painted before it. The foot stays at
  // 1100, so a taller flower gets a longer stem. The third number opens the bud, from 0 to 1.
  const step = (x: number, height: number, opened: number, size: number) => [
    stem(`${x},${600 - height},18 ${x + 8},${760 - height / 2},15 ${x},1100,14`, {
      x: x + 4,
      y: 720,
      turn: x % 2 ? -34 : -30,
    }),
    place({ x, y: 612 - height, scale: size }, tulip(rose, opened)),
  ];
  return [
    wall('orchid', 780, 300),
    disc('#FFFFFF', 540, 420, 330, 0.4),
    ...step(290, 0, 0, 0.8),
    ...step(530, 50, 0.35, 1.05),
    ...step(795, 110, 1, 1.25),
  ].join('');
}

export function ribbonsInAWave(): string {
  const ribbon = (tones: Tones, phase: number) => {
    // Nine knots from x -140 to 1220, so both ends lie outside the picture. The middle line swings
    // 120 around y 440, and the width changes between 104 and 66 from knot to knot.
    const points = Array.from({ length: 9 }, (_, i) => {
      const x = -140 + i * 170;
      const y = 440 + 120 * Math.sin(i * 1.25 + phase);
      return `${x},${Math.round(y)},${i % 2 ? 66 : 104}`;
    });
    return fill(
      limb(points.join(' ')),
      blend(8, tones.shade, tones.light, tones.base, tones.light, tones.shade),
    );
  };
  // Peach is half a wave behind rose, so it mirrors it about y 440: at the second knot rose is at
  // 554 and peach at 326. Their middle lines cross near x 287, 715 and 1142. These three upright
  // bands take in those crossings, and rose is painted again inside them, over peach. Another wave
  // length or phase needs other bands.
  const front = [box(130, 0, 220, 900), box(560, 0, 215, 900), box(985, 0, 220, 900)].join('');
  const coral = ribbon(rose, 0);
  return [
    wall('plum', 540, 430),
    blur(18, place({ y: 46 }, `<g opacity="0.35">${coral}</g>`)),
    coral,
    ribbon(peach, Math.PI),
    inside(front, coral),
  ].join('');
}

export function equalTalk(): string {
  // Both bubbles have the same size and height and stand 100 to either side of 540, which keeps
  // neither speaker ahead of the other.
  return [
    wall('sand', 540, 200),
    place({ x: 440, y: 225, scale: 0.72 }, speech(rose.base, '#FFFFFF')),
    place({ x: 640, y: 225, scale: 0.72, mirror: true }, speech(teal.base, '#FFFFFF')),
    halfWoman(
      { x: 270, y: 400, scale: 0.8 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        nod: 0,
        nearArm: '-120,270,118 -160,430,104 0,480,80 130,400,54',
      },
    ),
    halfMan(
      { x: 815, y: 390, scale: 0.82, mirror: true },
      { shirt: teal, nearArm: '-166,290,126 -200,440,110 -20,500,84 110,430,58' },
    ),
    table(755, cream),
  ].join('');
}

export function shieldedWrapper(): string {
  // Used three times: blurred and 18 lower as shadow, full size as rim, and at 0.86 as the pale
  // field, which leaves a rim of 35 at the sides, where the outline reaches 250.
  const shield = shape(
    '0,-300! 110,-262 250,-246! 250,-40 210,120 110,232 0,292 -110,232 -210,120 -250,-40 -250,-246! -110,-262',
  );
  return [
    wall('mint'),
    place(
      { x: 540, y: 450 },
      blur(16, place({ y: 18 }, fill(shield, teal.deep, 0.3))),
      fill(shield, blend(50, teal.light, teal.base, teal.shade)),
      place({ scale: 0.86 }, fill(shield, blend(50, '#F3FBF8', '#CFE8E1'))),
      place(
        { turn: -10, y: -14 },
        fill(box(-122, -116, 250, 250, 18), teal.deep, 0.18),
        fill(
          box(-126, -126, 252, 252, 18),
          blend(45, rose.light, rose.base, rose.light, rose.shade),
        ),
        stroke(ellipse(0, 0, 74), '#FFFFFF', 13, 0.7),
        stroke(ellipse(0, 0, 52), '#FFFFFF', 5, 0.5),
        ...[-1, 1].map((side) => stroke(`M${-112} ${side * 112}H112`, '#FFFFFF', 5, 0.6)),
      ),
    ),
  ].join('');
}

export function fourMethods(): string {
  // The drawing isn't clipped to the disc, so it must fit a radius of 138 around its own origin.
  // Centres are 300 apart, which leaves 24 between neighbouring discs.
  const tile = (x: number, y: number, tones: Tones, drawing: string) =>
    place(
      { x, y },
      blur(9, fill(ellipse(0, 12, 136), plum.deep, 0.16)),
      fill(ellipse(0, 0, 138), blend(60, '#FFFFFF', tones.light)),
      drawing,
    );
  const device = [
    stroke('M0 -52V40M-58 -40C-54 -66 -26 -56 0 -52C26 -56 54 -66 58 -40', teal.shade, 13),
    stroke('M0 -30V20', '#D99461', 18),
    stroke('M-3 44C-10 70 8 78 0 100M4 44C12 68 -4 80 10 98', plum.light, 4),
  ].join('');
  const wrapper = place(
    { turn: -10 },
    fill(box(-64, -64, 128, 128, 12), blend(45, rose.light, rose.base)),
    stroke(ellipse(0, 0, 36), '#FFFFFF', 8, 0.8),
  );
  // Drawn upright around 0,0 and tilted as a whole; from plunger to needle it reaches about 94 up
  // and 92 down, well within the disc.
  const syringe = place(
    { turn: 42 },
    fill(box(-19, -56, 38, 100, 8), blend(0, '#FFFFFF', '#D5E4EE')),
    fill(box(-15, -16, 30, 58, 5), lilac.base),
    stroke('M0 -56V-88M-24 -90H24', plum.base, 9),
    stroke('M0 46V92', plum.light, 5),
    stroke('M-28 -54H28', plum.base, 8),
  );
  return [
    wall('lilac'),
    tile(390, 300, peach, place({ scale: 0.78, turn: -8 }, blisterPack(3, 3, [], rose))),
    tile(690, 300, teal, device),
    tile(390, 600, rose, wrapper),
    tile(690, 600, lilac, syringe),
  ].join('');
}

export function packAndClock(): string {
  return [
    wall('blush'),
    place({ x: 110, y: 930, scale: 1.3, turn: -6 }, sprig('#EDA9B7')),
    table(690, cream),
    shadow(430, 722, 450),
    place({ x: 430, y: 586, turn: -4, scale: 1.12 }, blisterPack(7, 3, [9], rose)),
    shadow(800, 735, 250),
    place({ x: 800, y: 590, scale: 0.66 }, clock(9, 0, lilac.shade)),
  ].join('');
}

export function threeDaysClock(): string {
  // Both arcs share radius 228 and width 30, so the rose one, at 0.6, covers its part of the faint
  // track. The track's colour carries its own opacity in the last two hex digits. The clock face
  // comes after both.
  return [
    wall('night', 500, 400),
    place(
      { x: 480, y: 440, scale: 1.12 },
      arc(228, 0.999, '#FFFFFF22', 30),
      arc(228, 0.6, rose.base, 30),
      clock(10, 10, plum.light),
    ),
    place({ x: 850, y: 640, scale: 1.5, turn: -12 }, tablet(rose)),
  ].join('');
}
