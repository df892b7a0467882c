import { cream, type Tones } from '../kit/colours';
import { box, ellipse, limb, line, shape } from '../kit/curves';
import { blend, fill, inside, place, radiate, stroke } from '../kit/paint';

/** From the light above to the ground below; the names are those of the app's content tints. */
const walls = {
  lilac: ['#EFE7FA', '#CDB9EC'],
  apricot: ['#FDEBDB', '#F5C19E'],
  sand: ['#F8EEE6', '#E2CABA'],
  orchid: ['#F6EBFA', '#DCC3EA'],
  plum: ['#8A69B3', '#4E3670'],
  stone: ['#F3EDEA', '#D5C6BF'],
  sky: ['#E9F2FB', '#B4D0EC'],
  blush: ['#FDEBEE', '#F1BBC6'],
  mint: ['#EAF6F2', '#B4DACF'],
  night: ['#4A3A66', '#261C3B'],
  dusk: ['#F7C9B4', '#9C7BAE'],
} satisfies Record<string, [string, string]>;

type Wall = keyof typeof walls;

/**
 * Pictures are drawn far wider and taller than 1080 by 900, since they are also cut to
 * cards and stand in tall pictures; the wall changes its colour within those bounds.
 */
export function wall(name: Wall, glowX = 720, glowY = 260): string {
  const [light, dark] = walls[name];
  return [
    fill(box(-400, -1000, 1900, 910), light),
    fill(box(-400, -100, 1900, 1200), blend(90, light, dark)),
    fill(box(-400, 1090, 1900, 910), dark),
    fill(ellipse(glowX, glowY, 560), radiate(['#FFFFFF88', '#FFFFFF00'])),
  ].join('');
}

/** A large quiet disc behind the subject. */
export function disc(colour: string, x = 540, y = 430, radius = 330, opacity = 0.5): string {
  return fill(ellipse(x, y, radius), colour, opacity);
}

/** A table top seen from the front, its edge at the given height. */
export function table(y: number, tones: Tones = cream): string {
  return [
    fill(box(-400, y, 1900, 700), blend(90, tones.light, tones.base)),
    fill(box(-400, y + 92, 1900, 1200), blend(90, tones.base, tones.shade)),
  ].join('');
}

const skies = {
  morning: ['#FFF6E6', '#FBD9BC', '#F6C2AE'],
  day: ['#EAF6FB', '#CFE7F3', '#E9F3E6'],
  dusk: ['#8F7BB5', '#E7A9A6', '#FBD3AE'],
  night: ['#2E2450', '#4B3E78', '#7C6AA6'],
};
type Sky = keyof typeof skies;

/** An arched window; x and y are the middle of its sill. */
export function archedWindow(
  x: number,
  y: number,
  width: number,
  height: number,
  sky: Sky,
  ...outside: string[]
): string {
  const bars = stroke(`M0 0V${-height}M${-width / 2} ${width / 2 - height}H${width / 2}`, frame, 9);
  return place({ x, y }, windowOpening(width, height, sky, outside), bars, sill(width));
}

/** The same window with both its wings open into the room. */
export function openWindow(
  x: number,
  y: number,
  width: number,
  height: number,
  sky: Sky,
  ...outside: string[]
): string {
  const half = width / 2;
  const top = half - height;
  const wing = `M${half} -8V${top}L${half + 74} ${top + 34}V34Z`;
  const wings = fill(wing, '#FFFFFF', 0.35) + stroke(wing, frame, 12);
  return place(
    { x, y },
    windowOpening(width, height, sky, outside),
    sill(width),
    wings,
    place({ mirror: true }, wings),
  );
}

const frame = '#FFFDFA';

function windowOpening(width: number, height: number, sky: Sky, outside: string[]): string {
  const half = width / 2;
  const opening = `M${-half} 0V${half - height}A${half} ${half} 0 0 1 ${half} ${half - height}V0Z`;
  return [
    stroke(opening, frame, 26),
    fill(opening, blend(90, ...skies[sky])),
    inside(opening, ...outside),
  ].join('');
}

const sill = (width: number) =>
  fill(box(-width / 2 - 36, -4, width + 72, 26, 10), blend(90, frame, cream.shade));

export function moon(x: number, y: number, radius: number): string {
  return [
    fill(ellipse(x, y, radius * 2.6), radiate(['#FFF3D055', '#FFF3D000'])),
    fill(
      `M${x + radius * 0.35} ${y - radius * 0.94}A${radius} ${radius} 0 1 0 ${x + radius * 0.94} ${y + radius * 0.35}A${radius * 0.86} ${radius * 0.86} 0 0 1 ${x + radius * 0.35} ${y - radius * 0.94}Z`,
      blend(60, '#FFF8E3', '#F9DFA9'),
    ),
  ].join('');
}

export function hills(y: number, far: string, near: string): string {
  return [
    fill(
      shape(
        `-450,${y + 40} -200,${y - 20} 60,${y + 20} 360,${y - 60} 640,${y + 10} 960,${y - 50} 1300,${y + 30} 1500,${y} 1500,1400! -450,1400!`,
      ),
      far,
    ),
    fill(
      shape(
        `-450,${y + 130} -100,${y + 60} 300,${y + 110} 700,${y + 50} 1100,${y + 120} 1500,${y + 60} 1500,1400! -450,1400!`,
      ),
      near,
    ),
  ].join('');
}

/** A quiet branch with leaves for an edge of the picture, growing up from the origin. */
export function sprig(colour: string, height = 360, leaves = 6): string {
  const drawn = [stroke(line(`0,0 14,${-height / 2} -6,${-height}`), colour, 6)];
  for (let i = 0; i < leaves; i++) {
    const y = -height * (0.22 + (0.74 * i) / (leaves - 1));
    const size = 1.15 - (0.5 * i) / leaves;
    const blade = fill(limb('0,0,2 40,-16,34 92,-26,0'), colour);
    drawn.push(place({ x: 4, y, turn: i % 2 ? -18 : 18, scale: size, mirror: i % 2 === 1 }, blade));
  }
  return drawn.join('');
}
