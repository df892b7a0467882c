/*
 * Draws six calm scenes as SVG strings: food, tea, a mirror, laundry, a glass by a window and a
 * figure lying on a mat. Grouped pieces use coordinates around their own origin and are then
 * placed, turned and scaled together. Several scenes depend on two groups agreeing, such as the
 * washing and its line, and nothing in the code ties those numbers to each other.
 */
import { halfWoman } from '../figure/halfWoman';
import { thrownShawl } from '../figure/scarf';
import { stretchedWoman } from '../figure/stretchedWoman';
import { cream, lilac, peach, plum, rose, sage, type Tones, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blend, fill, inside, place, stroke } from '../kit/paint';
import { archedWindow, disc, hills, sprig, table, wall } from '../places/room';
import { cup, steam } from '../props/cup';
import { openFlower, stem } from '../props/flowers';
import { bowl, glassOfWater, herbs, lemonHalf, lentils } from '../props/food';
import { leaf } from '../props/seedling';

export function lentilsAndLemon(): string {
  // The herbs share the bowl's group but come before it, so the bowl hides their lower part.
  return [
    wall('apricot'),
    disc('#FFFFFF', 500, 400, 300, 0.45),
    table(590, rose),
    shadow(480, 640, 480),
    place({ x: 480, y: 440 }, place({ x: 90, y: 0, scale: 1.5 }, herbs()), bowl(teal, lentils())),
    shadow(790, 668, 190),
    place({ x: 790, y: 585 }, lemonHalf()),
  ].join('');
}

export function mintTea(): string {
  // The table is built here from a leg, x 780 to 806, and a top centred on the same 793. The top
  // is painted second to cover the end of the leg, and the leaves follow the cup so that they show
  // on it.
  return [
    wall('mint', 700, 260),
    halfWoman(
      { x: 420, y: 290, scale: 0.9 },
      {
        shawl: thrownShawl(peach),
        top: plum,
        nod: 10,
        nearArm: '-120,270,118 -170,440,104 -70,530,84 20,470,56',
      },
    ),
    fill(box(780, 640, 26, 900), peach.shade),
    fill(ellipse(793, 640, 170, 34), blend(0, peach.light, peach.shade)),
    place(
      { x: 785, y: 512, scale: 1.1 },
      steam(),
      cup(sage),
      place({ x: -24, y: 2, turn: -60, scale: 0.6 }, leaf()),
      place({ x: -20, y: 2, turn: -130, scale: 0.5 }, leaf()),
    ),
  ].join('');
}

export function faceInMirror(): string {
  // A radius of 236 inside the frame's 268 leaves a rim of 32. It serves as both the pane and the
  // clip for the reflection.
  const glass = ellipse(0, 0, 236);
  // The mirror is turned by 8 and the reflection by -8, so the face stays upright while the frame
  // tilts. The two red spots are in the reflection's group but not in the woman's own frame, so
  // they have to be moved by hand when she is. The pale streak is outside the inner turn and tilts
  // with the glass.
  return [
    wall('lilac'),
    place({ x: 170, y: 900, scale: 1.3, turn: -8 }, sprig('#B9A2DC')),
    place(
      { x: 540, y: 430, turn: 8 },
      fill(limb('0,230,40 0,420,52 0,640,46'), blend(0, peach.light, peach.shade)),
      fill(ellipse(0, 0, 268), blend(30, peach.light, peach.base, peach.shade)),
      fill(glass, blend(60, '#FFFFFF', '#DDEBF4')),
      inside(
        glass,
        place(
          { turn: -8 },
          halfWoman({ x: -14, y: -30, scale: 1.2 }, { shawl: thrownShawl(rose), top: lilac }),
          fill(ellipse(14, 86, 6), '#D96A62', 0.85),
          fill(ellipse(36, 82, 4.5), '#D96A62', 0.85),
        ),
        fill(limb('-210,-60,0 -150,-150,30 -40,-215,0'), '#FFFFFF', 0.5),
      ),
    ),
  ].join('');
}

export function laundryInTheSun(): string {
  // The cloth's top edge is y 0 and the pegs reach from -26 to 24, so they straddle it and can
  // grip a line just above.
  const brief = (tones: Tones) => {
    const cloth = shape(
      '-130,0! 130,0! 122,50 96,70 40,110 24,150! -24,150! -40,110 -96,70 -122,50',
    );
    return [
      fill(cloth, blend(40, '#FFFFFF', tones.light, tones.base)),
      stroke('M-128 10H128', tones.base, 8),
      ...[-110, 110].map((x) => fill(box(x - 8, -26, 16, 50, 6), peach.shade)),
    ].join('');
  };
  // Near both garments the line passes at about y 334. Their own y of 342 and 338 hangs the cloth
  // just under it, with the pegs crossing it. Change the curve and both have to be set again.
  return [
    wall('sky', 850, 200),
    glow(860, 200, 240, '#FFE9B0'),
    fill(ellipse(860, 200, 66), '#FFE7A8'),
    hills(680, '#C5DFC9', '#9CC5A6'),
    stroke('M-100 300C300 350 780 350 1200 290', plum.shade, 6),
    place({ x: 330, y: 342, turn: 2 }, brief(rose)),
    place({ x: 640, y: 338, turn: -2, scale: 1.1 }, brief(lilac)),
    place(
      { x: 240, y: 830, scale: 0.7 },
      stem('0,0,14 6,-90,12 0,-170,10', { x: 2, y: -60, turn: -30 }),
      place({ y: -180, scale: 0.8 }, openFlower(peach, 7)),
    ),
  ].join('');
}

export function glassByWindow(): string {
  // The hills go inside the window and take a level in its frame, -150, not a page height. The
  // patch of light follows the table, or the table would cover it.
  return [
    wall('sky'),
    archedWindow(560, 640, 400, 480, 'morning', hills(-150, '#CFE3C4', '#A9CFAE')),
    table(640, cream),
    fill(shape('640,740! 900,660! 1100,660! 940,740!'), '#FFF3D6', 0.8),
    shadow(520, 700, 190),
    place({ x: 510, y: 700, scale: 1.2 }, glassOfWater()),
  ].join('');
}

export function restingOnMat(): string {
  // The glow and the two curved strokes come after the figure so that they show on top of her, and
  // they share her group to keep their place on her body.
  return [
    wall('mint', 640, 330),
    fill(box(-400, 540, 1900, 1500), blend(90, '#DCEBDD', '#B4D3C0')),
    place(
      { x: 50, y: -40, scale: 0.92 },
      fill(shape('40,668! 1060,668! 1120,742! -20,742!'), blend(0, plum.base, plum.light)),
      stretchedWoman(rose, lilac, teal),
      glow(690, 590, 180, '#FFF3C9'),
      stroke('M590 548C620 664 770 674 802 548', '#FFF3C9', 14),
      stroke('M628 556C648 622 742 628 766 556', '#FFFFFF', 8),
    ),
  ].join('');
}
