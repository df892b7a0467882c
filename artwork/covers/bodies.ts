import { halfWoman } from '../figure/halfWoman';
import { thrownShawl } from '../figure/scarf';
import { stretchedWoman } from '../figure/stretchedWoman';
import { cream, lilac, peach, plum, rose, sage, type Tones, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { blend, blur, fill, inside, place, radiate, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { archedWindow, disc, hills, shadow, sprig, table, wall } from '../places/room';
import { glow } from '../props/beads';
import { cup, steam } from '../props/cup';
import { drop } from '../props/drop';
import { openFlower, petal, stem, tulip } from '../props/flowers';
import { bowl, glassOfWater, herbs, lemonHalf, lentils } from '../props/food';
import { leaf } from '../props/seedling';

export function lentilsAndLemon(): string {
  return [
    wall('apricot'),
    disc('#FFFFFF', 500, 400, 300, 0.45),
    table(590, rose),
    shadow(480, 640, 480),
    place({ x: 480, y: 440 }, place({ x: 90, y: 0, scale: 1.5 }, herbs()), bowl(teal, lentils())),
    place({ x: 40 }, ''),
    shadow(790, 668, 190),
    place({ x: 790, y: 585 }, lemonHalf()),
  ].join('');
}

export function mintTea(): string {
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
  const glass = ellipse(0, 0, 236);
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

/** Womb and ovaries as a flower between two buds. */
export function flowerBetweenBuds(): string {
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

const fig: Tones = { light: '#A98AC0', base: '#7D5C98', shade: '#593E73', deep: '#3F2A55' };

export function fruitWithSeeds(): string {
  const seeds = Array.from({ length: 11 }, (_, i) => {
    const angle = (i / 11) * 2 * Math.PI;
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
  const tones: Tones[] = [
    { light: '#FFFFFF', base: '#FFFFFF', shade: '#E9E3EE', deep: '' },
    { light: '#FFF9EC', base: '#FBEBD0', shade: '#EFD3AC', deep: '' },
    { light: '#FFFFFF', base: '#D6EBF5', shade: '#A9D0E6', deep: '' },
    { light: '#FFFBE0', base: '#FBEDA9', shade: '#EBD377', deep: '' },
  ];
  return [
    wall('orchid'),
    stroke('M-100 300C200 352 880 352 1200 300', plum.base, 7),
    ...tones.map((tone, i) => {
      const x = 255 + i * 190;
      return place({ x, y: 480, scale: 1.45 }, drop(tone));
    }),
    ...tones.map((_, i) => blur(8, fill(ellipse(255 + i * 190, 620, 52, 10), plum.shade, 0.18))),
  ].join('');
}

export function laundryInTheSun(): string {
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
