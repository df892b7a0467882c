/*
 * Draws three covers as strings of SVG markup: two with a mother holding her baby and one with a
 * candle and a flower. Each function joins an array of ready pieces, and since SVG paints in
 * document order, the array runs from back to front. Nothing is kept between calls.
 */
import { baby } from '../figure/baby';
import { halfWoman } from '../figure/halfWoman';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, teal } from '../kit/colours';
import { box, ellipse, limb } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blend, fill, place, radiate } from '../kit/paint';
import { armchair } from '../places/armchair';
import { archedWindow, hills, table, wall } from '../places/room';
import { openFlower, stem } from '../props/flowers';
import { glassOfWater } from '../props/food';

export function nursingMother(): string {
  // The baby at 60,420 and the arm that ends at 120,500 are given in the woman's own coordinates,
  // so moving her takes both along; the armchair and the side table stand on their own and must be
  // moved separately.
  return [
    wall('mint', 760, 240),
    armchair(450, 250, teal),
    halfWoman(
      { x: 440, y: 310, scale: 0.9 },
      {
        shawl: thrownShawl(rose),
        top: plum,
        nod: 14,
        holds: place({ x: 60, y: 420, turn: -12, scale: 1.15 }, baby(cream)),
        nearArm: '-120,270,118 -170,450,104 -20,560,84 120,500,54',
      },
    ),
    fill(ellipse(905, 690, 130, 26), blend(0, peach.light, peach.shade)),
    fill(box(893, 690, 24, 500), peach.shade),
    place({ x: 905, y: 690, scale: 0.62 }, glassOfWater()),
  ].join('');
}

export function helpAtTheWindow(): string {
  return [
    wall('stone', 300, 260),
    archedWindow(270, 660, 330, 500, 'dusk', hills(-170, '#A98BB5', '#7F6796')),
    halfWoman(
      { x: 350, y: 380, scale: 0.82, mirror: true },
      { shawl: openShawl(lilac), top: plum, nod: 18 },
    ),
    halfWoman(
      { x: 745, y: 320, scale: 0.84 },
      {
        shawl: thrownShawl(peach),
        top: teal,
        nod: 12,
        holds: place({ x: 50, y: 420, turn: -10, scale: 1.1 }, baby(cream)),
        nearArm: '-120,270,118 -170,450,104 -20,555,84 116,494,54',
      },
    ),
  ].join('');
}

export function candleAndFlower(): string {
  // The candle hangs together by numbers alone: its body spans x 368 to 492, so wax pool, wick,
  // flame, glow and shadow are centred on 430. The pool's radius of 62 is half the body's 124, and
  // the wick runs from the pool at 444 up to 416, into the foot of the flame at 420.
  return [
    wall('dusk', 440, 360),
    glow(430, 330, 360, '#FFE9C0'),
    table(640, plum),
    shadow(430, 696, 190),
    fill(box(368, 440, 124, 256, 16), blend(0, cream.shade, '#FFFFFF', cream.shade)),
    fill(ellipse(430, 444, 62, 13), radiate(['#FFE7B0', '#FFFFFF'])),
    fill(limb('430,444,5 431,416,5'), plum.deep),
    place(
      { x: 430, y: 420 },
      fill(limb('0,0,20 0,-30,34 3,-70,16 0,-104,0'), blend(90, '#FFF8DE', '#FFC46B')),
    ),
    shadow(690, 706, 330),
    stem(
      '560,704,10 690,690,12 800,668,10',
      { x: 660, y: 690, turn: -24 },
      { x: 640, y: 696, turn: 14, mirror: true },
    ),
    place(
      { x: 810, y: 640, scale: 0.82, turn: 20 },
      openFlower({ light: '#FFFFFF', base: '#FFFDFB', shade: '#E3D3E2' }, 8),
    ),
  ].join('');
}
