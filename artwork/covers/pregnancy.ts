/*
 * Draws six scenes around pregnancy as SVG strings, from a seated figure with light in her lap to
 * one kneeling inside pale circles. Figures take their pose as strings of arm points and accept
 * extra markup through slots such as `holds`, `over` and `nearHand`, which places it among their
 * own layers. Whatever is drawn outside a slot uses page coordinates and does not follow when a
 * figure is moved.
 */
import { arm } from '../figure/arm';
import { halfWoman } from '../figure/halfWoman';
import { closedHand } from '../figure/hands';
import { kneelingWoman } from '../figure/kneelingWoman';
import { restingMother } from '../figure/restingMother';
import { thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, sage, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blend, fill, place, stroke } from '../kit/paint';
import { mattress, pillow } from '../places/bed';
import { archedWindow, moon, table, wall } from '../places/room';
import { apple, bowl, flatBread, fruit, greenFruit, herbs } from '../props/food';

export function lightUnderHands(): string {
  // The glows come before the extra arm inside `holds`, so that arm lies over the light. It ends
  // at (60, 478) and the near arm at (-50, 510), on either side of the glow's centre at (0, 470).
  // The arm is given plum to match `top`.
  return [
    wall('dusk', 560, 560),
    halfWoman(
      { x: 520, y: 300, scale: 0.92 },
      {
        shawl: thrownShawl(peach),
        top: plum,
        nod: 10,
        holds: [
          glow(0, 470, 190, '#FFE9B0'),
          glow(0, 470, 90, '#FFFFFF'),
          arm('104,260,104 176,420,92 130,540,74 60,478,54', plum),
        ].join(''),
        nearArm: '-120,270,118 -180,440,104 -130,560,78 -50,510,54',
      },
    ),
  ].join('');
}

export function callingForHelp(): string {
  // Drawn around the hand's origin and joined ahead of it below, so the fingers lie over the
  // phone.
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

export function pregnantAtTable(): string {
  // The table has to follow the woman, to hide her below y 715, and precede the food, which it
  // would otherwise cover. Each shadow goes just before what it belongs to.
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
  // Written in the patient's frame, around the second point of her near arm, (-150, 440). If that
  // arm is posed anew, this shape has to move as well.
  const cuff = fill(
    shape('-216,360! -160,346 -98,356! -84,420 -70,466! -130,500 -196,490! -214,430'),
    blend(0, plum.deep, plum.base),
  );
  // The tube is in page coordinates. Its start (251, 660) lies on the cuff once the patient's
  // offset and 0.7 scale are applied: (-121, 474) in her frame gives 336 - 85 and 328 + 332. Its
  // end (544, 690) is about 48 from the gauge's centre, within the scaled radius of 64, so the
  // gauge painted afterwards hides it. Moving the patient or the gauge means redrawing this path.
  return [
    wall('lilac', 540, 220),
    halfWoman(
      { x: 336, y: 328, scale: 0.7 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        pregnant: true,
        nearArm: '-120,270,118 -150,440,104 30,520,80 200,500,54',
        over: cuff,
      },
    ),
    halfWoman(
      { x: 761, y: 311, scale: 0.71, mirror: true },
      {
        shawl: thrownShawl(teal),
        top: cream,
        nearArm: '-120,270,118 -160,440,104 0,540,80 130,530,54',
      },
    ),
    table(690, peach),
    stroke('M251 660C336 732 455 734 544 690', plum.deep, 9),
    shadow(570, 708, 145),
    place(
      { x: 570, y: 650, scale: 0.86 },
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

export function circlesOfBreath(): string {
  // The white discs overlap, so their opacities of 0.2, 0.28 and 0.36 build up: the outer band is
  // covered by 0.2, the next by about 0.42 and the centre by about 0.63.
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
