/*
 * Draws three still lifes without people: fruits of rising size, biscuits beside a bed and a
 * packed bag. Simple outlines are filled with blends, and an outline that also has to trim details
 * is kept in a constant and used both as fill and as clip. Depth comes from list order alone, so
 * an item is tucked behind another by being listed earlier.
 */
import { cream, lilac, peach, plum, rose, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { shadow } from '../kit/light';
import { blend, fill, inside, place, radiate, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { pillow } from '../places/bed';
import { sprig, table, wall } from '../places/room';
import { lemonHalf, lemonTones } from '../props/food';

export function growingFruits(): string {
  // The same outline fills the melon and clips its stripes, which run from pole to pole. The clip
  // is needed at the sides: the outermost stripe is centred on x 153.6 at y -90, where the rind
  // ends at about 158, so its width of 24 would spill over.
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
  // Left to right the four items are about 18, 72, 182 and 398 wide, the last being the melon's
  // 332 times 1.2. Their shadows are sized separately, so a change of scale needs a new shadow
  // width.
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
  // The darker box lies 4 to the right of and 6 below the paler one painted over it, so only a
  // thin edge shows along two sides, like thickness.
  const biscuit = (x: number, y: number, turn: number) =>
    place(
      { x, y, turn },
      fill(box(-78, -54, 164, 120, 18), '#C88A55'),
      fill(box(-82, -60, 164, 120, 18), blend(50, '#FBDFB2', '#EDBB7F')),
      ...scatter(9, 56, 36).map((dot) => fill(ellipse(dot.x, dot.y, 4.5), '#C98F58')),
    );
  // The bedside top begins at y 560 and its front at 640, painted over it, which leaves a strip 80
  // high as the surface. These boxes run well past the picture so that their outer ends stay out
  // of view.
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

export function packedBag(): string {
  const sock = (x: number, turn: number) =>
    place(
      { x, y: 340, turn, scale: 1.25 },
      fill(limb('0,-50,52 0,20,50 34,50,46'), blend(30, '#FFFFFF', rose.light)),
      fill(box(-30, -82, 60, 30, 12), rose.base),
    );
  const bag = shape('232,450! 848,450! 872,570 850,700 800,748 280,748 230,700 208,570');
  // The papers, cloth and socks must come before the bag. The papers, for one, reach y 510 before
  // their tilt while the bag begins at 450, so its front hides their lower end. The band from 222
  // to 858 then covers the bag's upper edge, 232 to 848.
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
