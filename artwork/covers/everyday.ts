/*
 * Draws six everyday scenes as strings of SVG markup: sleep, breath, company, food, a walk and
 * medicines. Each function sets a wall or ground, then adds figures and props towards the front,
 * because later markup covers earlier markup. Two of the scenes, the sleeper and the walker, are
 * also used by artwork/checkIn.ts, which moves them up to fill a wide band, so their composition
 * has to work in both formats.
 */
import { crossLeggedWoman } from '../figure/crossLeggedWoman';
import { halfWoman } from '../figure/halfWoman';
import { thrownShawl } from '../figure/scarf';
import { sleepingWoman } from '../figure/sleepingWoman';
import { walkingWoman } from '../figure/walkingWoman';
import { cream, lilac, peach, plum, rose, sage, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, blur, fill, inside, place, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { mattress, pillow } from '../places/bed';
import { archedWindow, hills, moon, sprig, table, wall } from '../places/room';
import { flatBread, glassOfWater, herbs, plate } from '../props/food';
import { blisterPack, medicineBottle, tablet } from '../props/medicines';

export function asleepUnderMoon(): string {
  // The window takes the moon and stars as its content; the stars are lifted by 170 from where
  // scatter puts them. Mattress, pillow and sleeper must keep this order, or the bedding would
  // cover her. The check-in band shows the scene 230 higher.
  return [
    wall('night', 620, 260),
    archedWindow(
      720,
      380,
      260,
      330,
      'night',
      moon(30, -220, 42),
      ...scatter(14, 120, 150).map(({ x, y }) => fill(ellipse(x, y - 170, 2.6), '#FFF3D0', 0.8)),
    ),
    mattress(560, lilac),
    place({ x: 250, y: 560, turn: 4, scale: 1.35 }, pillow(cream)),
    place({ x: 40, y: 60, scale: 0.86 }, sleepingWoman(peach, rose)),
  ].join('');
}

export function longBreath(): string {
  // A band of air that begins and ends in a point: for a width of 22 its knots measure 0, 22,
  // 30.8, 35.2, 22 and 0. It starts at x 470, beside the woman, and runs out past the right edge
  // at 1240. The three calls differ in height, colour and width only.
  const wave = (y: number, colour: string, width: number) =>
    fill(
      limb(
        `470,${y},0 600,${y - 46},${width} 730,${y + 20},${width * 1.4} 880,${y - 50},${width * 1.6} 1040,${y + 10},${width} 1240,${y - 40},0`,
      ),
      colour,
      0.75,
    );
  return [
    wall('sky', 760, 300),
    wave(330, '#FFFFFF', 16),
    wave(372, lilac.light, 22),
    wave(418, '#FFFFFF', 14),
    fill(box(-400, 735, 1900, 700), blend(90, '#D9E6F5', '#AFC8E6')),
    shadow(345, 752, 560),
    place(
      { x: 0, y: 160, scale: 0.6 },
      crossLeggedWoman({ shawl: thrownShawl(peach), top: plum, trousers: teal }),
    ),
  ].join('');
}

export function leaningOnAFriend(): string {
  // The bench slats are 48 high and 74 apart, at y 560, 634 and 708, so 26 of the background shows
  // between them. They come before the women, who thus sit in front, and the leaning woman comes
  // last so that her arm lies over her friend.
  return [
    wall('dusk', 540, 300),
    hills(470, '#B58BA9', '#8C6C9A'),
    ...[0, 1, 2].map((i) =>
      fill(box(90, 560 + i * 74, 900, 48, 14), blend(90, '#D9A37C', '#B97F60')),
    ),
    halfWoman({ x: 400, y: 310, scale: 0.86 }, { shawl: thrownShawl(lilac), top: plum, nod: 12 }),
    halfWoman(
      { x: 615, y: 392, scale: 0.8, mirror: true, turn: -6 },
      {
        shawl: thrownShawl(rose),
        top: cream,
        nod: 20,
        nearArm: '-120,270,118 -160,450,104 -30,560,80 70,540,54',
      },
    ),
  ].join('');
}

export function balancedPlate(): string {
  const dish = ellipse(0, 0, 196);
  // Moved by 92 and 96 into the lower right quarter. Beans that still stray over its borders are
  // cut off by the clip around them, which starts 4 from the middle lines.
  const beans = scatter(70, 120, 110).map(({ x, y, turn }) =>
    place(
      { x: x + 92, y: y + 96, turn },
      fill(ellipse(0, 0, 17, 11), blend(60, '#C96F5C', '#8F4242')),
    ),
  );
  // The dish clips all the food to a circle of 196. Green first fills the whole of it, then cream
  // and pink cover the upper and lower right quarters, so herbs keep the left half and any leaf
  // that strays to the right disappears. The quarters must therefore follow the herbs.
  return [
    wall('sand'),
    fill(box(-400, -400, 1900, 1800), blend(60, '#F6E3D3', '#E7C7B2')),
    blur(16, fill(ellipse(506, 476, 274), '#7A4A44', 0.28)),
    place(
      { x: 520, y: 445, scale: 1.08 },
      plate(),
      inside(
        dish,
        fill(box(-200, -200, 400, 400), sage.light),
        ...scatter(9, 130, 170).map(({ x, y, turn }) =>
          place({ x: x - 90, y, turn, scale: 1.25 }, herbs()),
        ),
        fill(box(0, -220, 220, 220), cream.light),
        fill(box(0, 0, 220, 220), '#E9B39A'),
        inside(box(4, 4, 220, 220), ...beans),
        place({ x: 98, y: -92, turn: -24, scale: 0.78 }, flatBread()),
      ),
    ),
    shadow(868, 330, 120),
    place(
      { x: 868, y: 300, turn: -30 },
      fill(ellipse(0, 0, 52, 30), blend(60, '#B8734A', '#6E3A2C')),
      fill(limb('-30,-10,0 0,-16,7 30,-8,0'), '#E3A97C', 0.7),
    ),
    shadow(880, 596, 130),
    place(
      { x: 880, y: 560, turn: 12 },
      fill(box(-50, -50, 100, 100, 10), blend(60, '#8A5546', '#533030')),
      stroke('M0 -44V44M-44 0H44', '#3F2326', 5, 0.7),
    ),
  ].join('');
}

export function walkInTheWind(): string {
  // The foot of the trunk stands at x,y. The crown reaches from 390 to 110 above it and hides the
  // top of the trunk, which ends at 180; size scales both together.
  const tree = (x: number, y: number, size: number, colour: string) =>
    place(
      { x, y, scale: size },
      fill(limb('0,0,22 0,-180,14'), '#A57C6B'),
      fill(ellipse(0, -250, 110, 140), colour),
    );
  // The path comes after the trees and the walker after the path. The check-in band shows the
  // scene 165 higher, so moving her here moves her there too.
  return [
    wall('apricot', 300, 240),
    hills(560, '#CFE0C2', '#A9CBA8'),
    tree(170, 620, 1, '#B9D3AE'),
    tree(905, 640, 1.25, '#9CC3A1'),
    fill(shape('-400,800! 1500,760! 1500,1400! -400,1400!'), blend(90, '#F2DCC4', '#E3C2A5')),
    shadow(560, 812, 240),
    place({ x: 560, y: 262, scale: 0.465 }, walkingWoman(rose, lilac, plum)),
  ].join('');
}

export function medicineRow(): string {
  // A shadow goes directly before its object: it may fall on things further back, but never on the
  // object itself.
  return [
    wall('sky'),
    place({ x: 120, y: 660, scale: 1.1, turn: -6 }, sprig('#A9C4E2')),
    table(640, cream),
    shadow(330, 706, 330),
    place({ x: 325, y: 560, turn: -8, scale: 1.02 }, blisterPack(4, 4, [3], lilac)),
    shadow(590, 704, 190),
    place({ x: 590, y: 700, scale: 1.25 }, medicineBottle()),
    shadow(800, 704, 190),
    place({ x: 800, y: 704, scale: 1.1 }, glassOfWater(0.66)),
    shadow(480, 762, 90),
    place({ x: 480, y: 750 }, tablet(rose)),
  ].join('');
}
