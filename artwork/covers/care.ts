/*
 * Draws four covers around visits and check-ups as strings of SVG markup. Women come from the
 * shared half figure, which takes clothes, pose and extra markup as options; papers, mirror and
 * rings are built here from basic shapes. Each function lists its pieces from back to front, and
 * what overlaps depends on that order.
 */
import { halfWoman } from '../figure/halfWoman';
import { restingHand } from '../figure/hands';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, teal } from '../kit/colours';
import { box, ellipse, limb, line, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, blur, fill, inside, place, stroke } from '../kit/paint';
import { sprig, table, wall } from '../places/room';
import { calendarLeaf } from '../props/calendar';
import { openFlower } from '../props/flowers';
import { testTube } from '../props/medicines';

/**
 * Built once when the module loads and handed to the woman as an extra layer, so its points are in
 * her coordinates. Both tubes end at 40,400, where the single one begins; the disc of radius 25 at
 * 62,500 comes last and covers that tube's lower end at 60,480.
 */
const stethoscope = [
  stroke(line('-70,170 -90,300 -20,390 40,400'), plum.deep, 11),
  stroke(line('84,160 110,290 70,390 40,400'), plum.deep, 11),
  stroke(line('40,400 44,450 60,480'), plum.deep, 11),
  fill(ellipse(62, 500, 25), blend(60, '#FFFFFF', '#B9B2C8')),
].join('');

export function askingTheDoctor(): string {
  // The table follows both women, so it hides whatever of them reaches below its edge, and the
  // leaflet lies on top. The leaflet's lines shorten by 14 a row, ending at 112, 98 and 84. Three
  // rows meet three colours, so the empty fallback is never reached.
  return [
    wall('mint', 540, 200),
    halfWoman(
      { x: 310, y: 330, scale: 0.84 },
      {
        shawl: thrownShawl(rose),
        top: plum,
        nearArm: '-120,270,118 -160,440,104 0,520,80 130,470,54',
      },
    ),
    halfWoman(
      { x: 775, y: 320, scale: 0.86, mirror: true },
      {
        shawl: thrownShawl(teal),
        top: cream,
        nearArm: '-120,270,118 -160,440,104 0,530,80 120,490,54',
        over: stethoscope,
      },
    ),
    table(745, peach),
    place(
      { x: 540, y: 700 },
      shadow(0, 40, 300),
      fill(
        shape('-130,-70! 0,-56! 130,-70! 150,40! 0,54! -150,40!'),
        blend(0, '#FFFFFF', cream.base, '#FFFFFF'),
      ),
      stroke('M0 -56V54', cream.shade, 4),
      ...[-34, -6, 22].map((y, i) =>
        fill(
          limb(`34,${y},9 ${112 - i * 14},${y - 7},9`),
          [rose.base, lilac.base, teal.light][i] ?? '',
        ),
      ),
    ),
  ].join('');
}

export function tickedDayAndFlower(): string {
  // Disc and tick share the leaf's placement and tilt with it; the tick has to stay within the
  // disc, 62 around 0,36.
  return [
    wall('lilac'),
    place({ x: 930, y: 960, scale: 1.4, turn: 8 }, sprig('#BBA5DE')),
    place(
      { x: 480, y: 440, scale: 1.4, turn: -3 },
      calendarLeaf({}, teal.base),
      fill(ellipse(0, 36, 62), teal.base),
      stroke('M-26 38L-6 58L30 16', '#FFFFFF', 15),
    ),
    shadow(800, 690, 170),
    place({ x: 800, y: 590, scale: 0.95 }, openFlower(rose, 8)),
  ].join('');
}

export function beforeTheMirror(): string {
  // The opening of the mirror, used both as glass and as clip. The rim behind it is the same box
  // grown by 26 on each side: x 520 becomes 494, width 420 becomes 472 and radius 210 becomes 236.
  // Change one and the other must follow.
  const frame = box(520, 40, 420, 780, 210);
  // Shared by the woman and her reflection, as is the arm below, so that both wear the same and
  // hold the same pose.
  const woman = { shawl: openShawl(peach), top: rose, nod: 10 };
  const reaching = '-120,270,118 -190,420,104 -120,480,80 -20,356,54';
  return [
    wall('blush', 300, 260),
    fill(box(494, 14, 472, 832, 236), blend(30, peach.light, peach.shade)),
    fill(frame, blend(60, '#FFFFFF', '#DCE9F3')),
    inside(
      frame,
      `<g opacity="0.82">${halfWoman({ x: 765, y: 330, scale: 0.72, mirror: true }, { ...woman, nearArm: reaching })}</g>`,
      fill(limb('560,300,0 640,120,30 760,60,0'), '#FFFFFF', 0.5),
    ),
    halfWoman({ x: 300, y: 330, scale: 0.98 }, { ...woman, nearArm: reaching }),
  ].join('');
}

export function ringsAndLabForm(): string {
  const ring = stroke('M85 4C88 9 88 16 85 21', '#E0A436', 7);
  // The sleeves end exactly where the hands are placed, at 290,660 and 760,672, and are painted
  // first so that the hands cover their ends. The ring is drawn in the hand's coordinates and
  // turns with it.
  return [
    wall('apricot'),
    fill(box(-400, -400, 1900, 1800), blend(60, '#FBE6D6', '#F0C4A6')),
    place(
      { x: 500, y: 390, turn: -5 },
      blur(12, fill(box(-206, -236, 430, 510, 12), plum.deep, 0.2)),
      fill(box(-215, -250, 430, 510, 14), blend(60, '#FFFFFF', cream.light)),
      fill(box(-175, -212, 150, 26, 13), lilac.base),
      ...[0, 1, 2, 3, 4].map((i) =>
        fill(box(-175, -150 + i * 46, i % 2 ? 260 : 330, 13, 6), cream.shade),
      ),
      ...[0, 1, 2, 3, 4].map((i) =>
        fill(ellipse(186, -144 + i * 46, 9), i === 2 ? rose.base : teal.light),
      ),
    ),
    place({ x: 850, y: 430, turn: 24, scale: 1.1 }, testTube()),
    fill(limb('-60,900,150 150,760,120 290,660,70'), blend(20, rose.shade, rose.base)),
    place({ x: 290, y: 660, turn: -34, scale: 1.55 }, restingHand(), ring),
    fill(limb('1140,900,160 930,770,130 760,672,78'), blend(20, plum.base, plum.light)),
    place({ x: 760, y: 672, turn: 30, scale: 1.6, mirror: true }, restingHand(), ring),
  ].join('');
}
