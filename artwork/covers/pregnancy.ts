import { halfWoman } from '../figure/halfWoman';
import { closedHand } from '../figure/hands';
import { kneelingWoman } from '../figure/kneelingWoman';
import { restingMother } from '../figure/restingMother';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, sage, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { blend, fill, inside, place, radiate, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { mattress, pillow } from '../places/bed';
import { archedWindow, moon, shadow, sprig, table, wall } from '../places/room';
import { glow } from '../props/beads';
import {
  apple,
  bowl,
  flatBread,
  fruit,
  greenFruit,
  herbs,
  lemonHalf,
  lemonTones,
} from '../props/food';

export function lightUnderHands(): string {
  return [
    wall('dusk', 560, 560),
    halfWoman(
      { x: 520, y: 300, scale: 0.92 },
      {
        shawl: openShawl(peach),
        top: plum,
        nod: 10,
        farArm: '110,230,104 176,400,88 150,470,70',
        nearArm: '-120,270,118 -170,440,104 -80,560,80 0,500,54',
        over: glow(40, 480, 130, '#FFF0C4') + glow(40, 480, 46, '#FFFFFF'),
      },
    ),
  ].join('');
}

export function callingForHelp(): string {
  const phone = fill(box(-18, -46, 176, 84, 18), blend(0, plum.deep, plum.shade));
  return [
    wall('apricot', 830, 350),
    place(
      { x: 840, y: 610 },
      glow(0, -170, 300, '#FFE7AE'),
      fill(limb('0,-60,16 0,400,16'), plum.shade),
      fill(shape('-40,-200! 40,-200! 96,-70! -96,-70!'), blend(90, '#FFF6DC', '#FBD48A')),
    ),
    halfWoman(
      { x: 420, y: 330, scale: 0.88 },
      {
        shawl: thrownShawl(lilac),
        top: rose,
        pregnant: true,
        farArm: '110,230,104 206,330,84 236,420,56',
        liftedArm: '-205,430,108 -222,260,76 -160,96,54',
        nearHand: () => phone + closedHand(),
      },
    ),
  ].join('');
}

export function growingFruits(): string {
  const rind = ellipse(0, -130, 166, 134);
  const melon = [
    fill(rind, radiate(['#B7DA9A', '#7DB578', '#4F8F62'], 0.66, 0.28, 0.85)),
    inside(
      rind,
      ...[-2.4, -1.2, 0, 1.2, 2.4].map((bulge) =>
        fill(limb(`0,-266,0 ${bulge * 58},-190,22 ${bulge * 64},-90,24 0,8,0`), '#37704F', 0.55),
      ),
    ),
  ].join('');
  return [
    wall('sky'),
    place({ x: 110, y: 700, scale: 1, turn: -6 }, sprig('#A9C4E2')),
    table(610, peach),
    shadow(232, 650, 30),
    fill(ellipse(232, 644, 9), plum.deep),
    shadow(335, 655, 80),
    place(
      { x: 335, y: 632, turn: -14 },
      fill(shape('-36,0 -20,-24 14,-22 36,-4 26,18 4,10 -20,20'), blend(60, '#E38A77', '#A94A4D')),
    ),
    shadow(490, 660, 160),
    place(
      { x: 490, y: 590, turn: -20 },
      fill(
        shape('-92,0 -70,-16 -40,-52 30,-54 66,-18 90,0 66,18 30,54 -40,52 -70,16'),
        radiate([lemonTones.light, lemonTones.base, lemonTones.shade], 0.62, 0.26, 0.8),
      ),
    ),
    shadow(760, 668, 330),
    place({ x: 760, y: 664, scale: 1.2 }, melon),
  ].join('');
}

export function bedsideBiscuits(): string {
  const biscuit = (x: number, y: number, turn: number) =>
    place(
      { x, y, turn },
      fill(box(-78, -54, 164, 120, 18), '#C88A55'),
      fill(box(-82, -60, 164, 120, 18), blend(50, '#FBDFB2', '#EDBB7F')),
      ...scatter(9, 56, 36).map((dot) => fill(ellipse(dot.x, dot.y, 4.5), '#C98F58')),
    );
  return [
    wall('lilac', 800, 260),
    fill(box(-400, 590, 680, 800, 40), blend(90, rose.light, rose.base)),
    place({ x: 60, y: 510, scale: 1.1, turn: -4 }, pillow(cream)),
    fill(box(300, 560, 1300, 800, 26), blend(90, peach.light, peach.base)),
    fill(box(300, 640, 1300, 800), blend(90, peach.base, peach.shade)),
    shadow(530, 600, 380),
    fill(ellipse(530, 580, 220, 42), blend(0, '#FFFFFF', cream.shade)),
    biscuit(470, 500, -8),
    biscuit(590, 486, 14),
    shadow(820, 606, 200),
    place(
      { x: 820, y: 560, turn: -12 },
      fill(
        shape('-96,6 -80,-30 -44,-32 -30,-70 6,-66 14,-34 60,-40 92,-14 88,26 40,34 0,26 -50,38'),
        blend(60, '#F4D9A8', '#CFA067'),
      ),
      fill(limb('-60,-10,0 -10,-12,6 40,-14,0'), '#B98650', 0.6),
    ),
    place({ x: 700, y: 470, scale: 0.95 }, lemonHalf()),
  ].join('');
}

export function pregnantAtTable(): string {
  return [
    wall('mint', 700, 220),
    halfWoman(
      { x: 400, y: 270, scale: 0.84 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        pregnant: true,
        farArm: '110,230,104 206,330,84 236,420,56',
        nearArm: '-120,270,118 -170,440,104 -40,560,80 90,520,54',
      },
    ),
    table(715, cream),
    shadow(210, 780, 260),
    place({ x: 210, y: 752 }, flatBread()),
    shadow(455, 812, 230),
    place({ x: 455, y: 722, scale: 0.5 }, bowl(teal, fill(ellipse(0, 0, 196, 50), '#FFFFFF'))),
    shadow(660, 800, 200),
    place({ x: 660, y: 775, scale: 1.05 }, herbs()),
    shadow(830, 795, 150),
    place({ x: 820, y: 728, scale: 0.85 }, fruit(apple)),
    place({ x: 925, y: 748, scale: 0.7 }, fruit(greenFruit)),
  ].join('');
}

export function bloodPressure(): string {
  const cuff = fill(
    shape('-216,360! -160,346 -98,356! -84,420 -70,466! -130,500 -196,490! -214,430'),
    blend(0, plum.deep, plum.base),
  );
  return [
    wall('lilac', 540, 220),
    halfWoman(
      { x: 300, y: 330, scale: 0.82 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        pregnant: true,
        nearArm: '-120,270,118 -150,440,104 30,520,80 200,500,54',
        over: cuff,
      },
    ),
    halfWoman(
      { x: 800, y: 310, scale: 0.84, mirror: true },
      {
        shawl: thrownShawl(teal),
        top: cream,
        nearArm: '-120,270,118 -160,440,104 0,540,80 130,530,54',
      },
    ),
    table(760, cream),
    stroke('M200 720C300 830 440 830 545 760', plum.deep, 10),
    shadow(575, 800, 170),
    place(
      { x: 575, y: 735 },
      fill(ellipse(0, 0, 74), plum.base),
      fill(ellipse(0, 0, 60), '#FFFFFF'),
      stroke('M0 0L26 -32', rose.shade, 8),
      fill(ellipse(0, 0, 8), plum.deep),
    ),
  ].join('');
}

export function onHerSide(): string {
  return [
    wall('night', 700, 240),
    archedWindow(800, 330, 220, 280, 'night', moon(20, -180, 36)),
    mattress(400, lilac),
    place({ x: 255, y: 470, turn: 4, scale: 1.3 }, pillow(cream)),
    shadow(620, 720, 800),
    place({ x: 0, y: 30, scale: 0.92 }, restingMother(peach, rose, plum)),
  ].join('');
}

export function packedBag(): string {
  const sock = (x: number, turn: number) =>
    place(
      { x, y: 340, turn, scale: 1.25 },
      fill(limb('0,-50,52 0,20,50 34,50,46'), blend(30, '#FFFFFF', rose.light)),
      fill(box(-30, -82, 60, 30, 12), rose.base),
    );
  const bag = shape('232,450! 848,450! 872,570 850,700 800,748 280,748 230,700 208,570');
  return [
    wall('apricot', 540, 300),
    place({ x: 960, y: 800, scale: 1.3, turn: 8 }, sprig('#EDB28E')),
    table(690, cream),
    shadow(540, 756, 660),
    place(
      { x: 690, y: 380, turn: 8 },
      fill(box(-96, -150, 200, 280, 12), blend(60, lilac.light, lilac.shade)),
      fill(box(-66, -114, 100, 18, 9), '#FFFFFF'),
      fill(box(-66, -78, 64, 12, 6), '#FFFFFF', 0.7),
    ),
    fill(
      shape('250,460 262,372 330,330 420,352 470,400 480,470'),
      blend(50, '#FFFFFF', peach.light, peach.base),
    ),
    fill(limb('270,420,0 340,368,16 450,430,0'), peach.base, 0.7),
    sock(490, -10),
    sock(580, 12),
    fill(bag, blend(40, teal.light, teal.base, teal.shade)),
    fill(box(222, 432, 636, 40, 18), teal.light),
    inside(bag, stroke('M372 470C372 640 708 640 708 470', teal.deep, 26)),
  ].join('');
}

export function circlesOfBreath(): string {
  return [
    wall('orchid', 560, 400),
    ...[360, 290, 222].map((radius, i) =>
      fill(ellipse(545, 420, radius), '#FFFFFF', 0.2 + i * 0.08),
    ),
    shadow(535, 790, 620),
    fill(
      shape('250,740 400,712 680,712 820,740 840,776 780,804 290,804 230,776'),
      blend(20, teal.light, teal.base),
    ),
    place({ x: 190, y: 150, scale: 0.6 }, kneelingWoman(thrownShawl(lilac), sage)),
  ].join('');
}
