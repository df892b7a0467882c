/*
 * Draws cycle pictures as SVG strings: beads on a ring or a string, calendar leaves with a marked
 * stretch or day, and figures resting, waiting or sitting together. Beads and calendar marks get
 * their positions from an angle or from `placeOfDay`, and the rest are set by hand. Each function
 * returns its layers joined from back to front, so a shadow precedes the object standing on it and
 * a table hides the lower part of a figure listed before it.
 */
import { crossLeggedWoman } from '../figure/crossLeggedWoman';
import { curledWoman } from '../figure/curledWoman';
import { halfWoman } from '../figure/halfWoman';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, sage } from '../kit/colours';
import { box, ellipse } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blur, fill, place, stroke } from '../kit/paint';
import { mattress, pillow } from '../places/bed';
import { disc, sprig, table, wall } from '../places/room';
import { bead, beadColours, ringOfDays } from '../props/beads';
import { calendarLeaf, placeOfDay } from '../props/calendar';
import { cloud } from '../props/cloud';
import { cup, steam } from '../props/cup';
import { drop } from '../props/drop';
import { hotWaterBottle } from '../props/hotWaterBottle';
import { pad, pouch } from '../props/pad';

export function ringAroundWoman(): string {
  const woman = crossLeggedWoman({ shawl: openShawl(rose), top: lilac, trousers: plum });
  // Day 13 of 28, counted from 0, as an angle; taking off a quarter turn puts day 0 at the top. It
  // comes to about 77 degrees, which with radius 268 is roughly (60, 261), just right of the
  // lowest point. The glow lies behind the pearl bead only while this agrees with the way
  // `ringOfDays` spreads its beads.
  const ovulation = (13 / 28) * 2 * Math.PI - Math.PI / 2;
  // In the day test, 13 must be asked about before the range 9 to 14 that contains it, or the
  // pearl would turn into a fertile bead. Days 0 to 3 are period, and what is left over is quiet.
  return [
    wall('orchid'),
    ...[430, 310].map((radius) => disc('#FFFFFF', 540, 450, radius, 0.22)),
    // Small enough for the flattest frame, at the head of the whole library.
    place(
      { x: 540, y: 450, scale: 0.67 },
      disc('#FFFFFF', 0, 0, 268, 0.55),
      glow(268 * Math.cos(ovulation), 268 * Math.sin(ovulation), 70),
      ringOfDays(0, 0, 268, 19, (day) =>
        day < 4 ? 'period' : day === 13 ? 'pearl' : day > 8 && day < 15 ? 'fertile' : 'quiet',
      ),
      place({ x: -260, y: -225, scale: 0.41 }, woman),
    ),
  ].join('');
}

export function calendarWithSoftBand(): string {
  // Both bands are centred 81 left of this day and level with it: one spans -186 to 24, the other
  // -142 to -20. They sit in the same group as the leaf, so its scale and tilt apply to them too.
  const first = placeOfDay(16);
  return [
    wall('apricot'),
    place({ x: 170, y: 960, scale: 1.5, turn: -6 }, sprig('#E9A987')),
    place({ x: 930, y: 980, scale: 1.3, turn: 10 }, sprig('#F2BD9D')),
    place(
      { x: 540, y: 450, scale: 1.45, turn: -3 },
      calendarLeaf({}, rose.base),
      blur(8, fill(box(first.x - 186, first.y - 19, 210, 38, 19), rose.base, 0.7)),
      blur(3, fill(box(first.x - 142, first.y - 13, 122, 26, 13), rose.shade, 0.7)),
    ),
  ].join('');
}

export function waitingForOneDay(): string {
  // The ring uses this position inside the leaf's own group. The day number here and the key 16
  // given to `calendarLeaf` have to change together, or the ring leaves the white day.
  const day = placeOfDay(16);
  return [
    wall('sand', 800, 260),
    halfWoman(
      { x: 360, y: 330, scale: 0.86 },
      {
        shawl: thrownShawl(lilac),
        top: rose,
        nearArm: '-120,270,118 -150,440,104 20,490,80 150,430,56',
      },
    ),
    table(730, cream),
    shadow(790, 766, 400),
    place(
      { x: 790, y: 560, scale: 1.12, turn: 3 },
      calendarLeaf({ 16: '#FFFFFF' }, lilac.shade),
      stroke(ellipse(day.x, day.y, 19), rose.shade, 6),
    ),
    shadow(560, 812, 180),
    place({ x: 560, y: 712, scale: 0.88 }, steam(), cup(sage)),
  ].join('');
}

export function growingDrops(): string {
  return [
    wall('blush'),
    disc('#FFFFFF', 540, 400, 330, 0.4),
    place({ x: 350, y: 380, scale: 0.7 }, drop(rose)),
    place({ x: 510, y: 360, scale: 1.1 }, drop(rose)),
    place({ x: 715, y: 325, scale: 1.6 }, drop({ ...rose, shade: '#B8454E' })),
    shadow(540, 650, 560),
    place({ x: 540, y: 585, scale: 1.4 }, pad()),
  ].join('');
}

export function curledWithBottle(): string {
  // Handed over as `holds`, the bottle is scaled again with the woman, to 0.8 × 0.92, about 0.74
  // in all.
  const bottle = place({ x: 690, y: 560, turn: 78, scale: 0.8 }, hotWaterBottle(rose));
  return [
    wall('lilac'),
    mattress(330, cream),
    place({ x: 225, y: 430, turn: -4, scale: 1.4 }, pillow(lilac)),
    shadow(600, 660, 760),
    place(
      { x: -20, y: -15, scale: 0.92 },
      curledWoman({ scarf: rose, top: sage, trousers: plum, holds: bottle }),
    ),
  ].join('');
}

export function spotBetweenPeriods(): string {
  const middle = 16;
  // Spreads days 0 to 32 over a hanging arc. Day 16 gets an angle of half π and lands at the
  // lowest point, (540, 520), while days 15 and 17 are treated as 14.4 and 17.6. Inside this
  // function `place` is a number and hides the imported helper.
  const onString = (day: number) => {
    // The beads beside the large one make room for it.
    const place = day + 0.6 * Math.sign(day - middle);
    const angle = Math.PI * (1.12 - (1.24 * place) / 32);
    return { x: 540 + 330 * Math.cos(angle), y: 300 + 220 * Math.sin(angle) };
  };
  const days = Array.from({ length: 33 }, (_, day) => {
    const { x, y } = onString(day);
    // Days 2 to 6 and 26 to 30 are the two periods, mirror images around day 16.
    const kind = (day > 1 && day < 7) || (day > 25 && day < 31) ? 'period' : 'quiet';
    const [light, dark] = beadColours[kind];
    return bead(x, y, kind === 'period' ? 25 : 16, light, dark);
  });
  // The list above already holds a small quiet bead for day 16; the large one is painted last at
  // the same point and covers it. The blurred copies, 26 lower, come before the beads to act as
  // their shadows.
  const spot = onString(middle);
  return [
    wall('blush'),
    disc('#FFFFFF', spot.x, spot.y, 150, 0.6),
    blur(10, place({ y: 26 }, ...days.map((day) => `<g opacity="0.25">${day}</g>`))),
    ...days,
    bead(spot.x, spot.y, 34, ...beadColours.period),
  ].join('');
}

export function underTwoClouds(): string {
  return [
    wall('sky', 300, 200),
    halfWoman(
      { x: 525, y: 500, scale: 0.78 },
      {
        shawl: thrownShawl(peach),
        top: plum,
        nearArm: '-120,270,118 -170,450,104 -40,540,80 70,420,54',
        nearBend: 20,
      },
    ),
    place({ x: 330, y: 270, scale: 0.72 }, cloud('#FFFFFF', '#F1E6F4')),
    place({ x: 745, y: 250, scale: 1.35 }, cloud('#8D78A8', '#5E4574')),
  ].join('');
}

export function motherAndDaughter(): string {
  // The second figure is mirrored, so her arm points are still written as though she faced the
  // same way as the first.
  return [
    wall('mint', 540, 220),
    halfWoman(
      { x: 330, y: 310, scale: 0.84 },
      {
        shawl: openShawl(lilac),
        top: plum,
        nearArm: '-120,270,118 -170,450,104 -10,560,80 140,530,56',
      },
    ),
    halfWoman(
      { x: 745, y: 390, scale: 0.72, mirror: true },
      {
        shawl: thrownShawl(peach),
        top: rose,
        nearArm: '-120,270,112 -150,440,98 0,520,76 120,470,52',
      },
    ),
    table(745, cream),
    shadow(545, 790, 260),
    place({ x: 545, y: 790, scale: 0.95 }, pouch()),
  ].join('');
}

export function handAtTemple(): string {
  // Width falls 9, 7.5, 6, 4.5 and opacity 0.85, 0.67, 0.49, 0.31 as the rings widen. A sixth ring
  // would push the opacity below 0.
  const rings = [70, 112, 156, 204].map((radius, i) =>
    stroke(ellipse(352, 330, radius), '#FFFFFF', 9 - i * 1.5, 0.85 - i * 0.18),
  );
  return [
    wall('plum', 380, 330),
    ...rings,
    halfWoman(
      { x: 500, y: 360, scale: 1.05 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        nod: 12,
        liftedArm: '-215,440,110 -220,250,78 -165,70,54',
        nearBend: 16,
      },
    ),
  ].join('');
}
