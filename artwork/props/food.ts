/*
 * Draws food and tableware as strings of shapes, painted from back to front. Most pieces are
 * layered ellipses or outlines whose gradients give them volume, and bowl() takes finished
 * drawings to lay inside it. Herbs and fruit borrow their leaf from the seedling.
 */
import { cream, plum, sage, type Tones } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { blend, fill, inside, place, radiate, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { leaf } from './seedling';

export const lemonTones: Tones = {
  light: '#FFF3B8',
  base: '#F7D96B',
  shade: '#E3B63F',
  deep: '#B98A2B',
};

/** A bowl seen a little from above; the origin is the middle of its rim, 440 wide, 230 high. */
export function bowl(tones: Tones, ...contents: string[]): string {
  // The contents are painted last and aren't clipped, so they must fit the hollow by themselves:
  // about 202 to each side of the origin and 54 up and down.
  return [
    fill(
      shape('-220,0! 220,0! 200,90 130,170 60,196 -60,196 -130,170 -200,90'),
      blend(15, tones.base, tones.light, tones.shade),
    ),
    fill(ellipse(0, 0, 220, 64), tones.light),
    fill(ellipse(0, 4, 202, 54), tones.shade),
    ...contents,
  ].join('');
}

export function lentils(): string {
  const colours = ['#C9825A', '#B26B48', '#D99A6E'];
  // Sorting by y paints the nearer lentils over those behind. The lift heaps them up in the
  // middle: 14 at x 0, 10.5 at x 100 and none at x 200.
  return scatter(120, 190, 62)
    .sort((a, b) => a.y - b.y)
    .map(({ x, y }, i) =>
      fill(ellipse(x, y - 14 * (1 - (x / 200) ** 2), 13, 9), colours[i % 3] ?? ''),
    )
    .join('');
}

/** Some leaves of fresh herbs growing out of the origin. */
export function herbs(): string {
  // leaf() points to the right, so 90 is taken off to make 0 mean straight up. Every second leaf
  // is larger and keeps the default greens.
  return [-64, -30, 4, 38, 70]
    .map((turn, i) =>
      place(
        { turn: turn - 90, scale: i % 2 ? 1.05 : 0.85 },
        i % 2 ? leaf() : leaf('#A9CFA0', '#4F8A63'),
      ),
    )
    .join('');
}

/** Half a lemon, its cut side towards us; 160 wide. */
export function lemonHalf(): string {
  // Eight slices, 45 degrees apart, each starting 8 from the middle so that a pale core stays
  // between them.
  const slices = Array.from({ length: 8 }, (_, i) =>
    place(
      { turn: i * 45 },
      fill(shape('0,-8! 20,-54 0,-62 -20,-54'), blend(90, lemonTones.base, '#FBE48C')),
    ),
  );
  return [
    fill(ellipse(5, 6, 80, 78), lemonTones.shade),
    fill(ellipse(0, 0, 80, 78), lemonTones.base),
    fill(ellipse(0, 0, 70, 68), '#FFFBE8'),
    ...slices,
  ].join('');
}

const water = ['#CFE9F3', '#9CCDE2', '#BFE1EF'];
const milk = ['#FFFFFF', '#F6F0EA', '#FFFFFF'];

/**
 * Without a level, undefined is passed on and the default of tallGlass() applies.
 */
export const glassOfWater = (level?: number) => tallGlass(water, level);
export const glassOfMilk = (level?: number) => tallGlass(milk, level);

/** A tall glass standing on the origin, 130 wide and 300 high. */
function tallGlass(drink: string[], level = 0.78): string {
  const glass = shape('-66,-300! 66,-300! 54,0! -54,0!');
  // Up is negative, so the default 0.78 puts the surface at -234. The drink's box is 320 high and
  // runs past the foot at any level from 0 to 1; clipping to the glass trims it and gives it the
  // slanting sides.
  const surface = -300 * level;
  return [
    fill(glass, blend(0, '#FFFFFF', '#DDEEF6', '#FFFFFF'), 0.65),
    inside(
      glass,
      fill(box(-80, surface, 160, 320), blend(20, ...drink), 0.9),
      fill(ellipse(0, surface, 62, 12), '#E9F7FC'),
      fill(limb('-38,-250,0 -36,-120,12 -32,-20,0'), '#FFFFFF', 0.75),
    ),
    stroke('M-66 -300H66', '#FFFFFF', 6, 0.9),
  ].join('');
}

/** A flat bread with a few seeds, 260 wide. */
export function flatBread(): string {
  // The marks slant to the right by 26 from top to bottom and are clipped to the loaf.
  const loaf = shape('-130,0 -100,-46 -20,-58 80,-50 130,-10 110,40 20,56 -80,48');
  return [
    fill(loaf, blend(60, '#FBE3BE', '#E9B878')),
    inside(
      loaf,
      ...[-66, -22, 24, 70].map((x) =>
        fill(limb(`${x - 14},-34,0 ${x},0,13 ${x + 12},34,0`), '#D2935A', 0.5),
      ),
    ),
  ].join('');
}

/** A round fruit with its leaf, 160 wide. */
export function fruit(tones: Tones): string {
  return [
    fill(ellipse(0, 0, 80, 76), radiate([tones.light, tones.base, tones.shade], 0.66, 0.28, 0.8)),
    fill(limb('0,-66,9 6,-86,8 18,-100,6'), plum.shade),
    place({ x: 10, y: -88, turn: -14, scale: 0.6 }, leaf()),
  ].join('');
}

export const plate = (tones: Tones = cream) =>
  [
    fill(ellipse(0, 8, 250, 250), tones.shade),
    fill(ellipse(0, 0, 250, 250), blend(60, '#FFFFFF', tones.light)),
    fill(ellipse(0, 0, 196, 196), blend(60, tones.base, '#FFFFFF')),
  ].join('');

export const apple: Tones = {
  light: '#FBB7A8',
  base: '#EE7B72',
  shade: '#C24F56',
  deep: '#8E3544',
};
/**
 * The spread comes first, so only light and base are replaced; shade and deep stay those of sage.
 */
export const greenFruit: Tones = { ...sage, light: '#DDEBC4', base: '#A9C987' };
