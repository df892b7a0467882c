import { ellipse } from '../kit/curves';
import { fill, radiate } from '../kit/paint';

/** A round bead lit from the upper right. */
export function bead(x: number, y: number, radius: number, light: string, dark: string): string {
  return fill(ellipse(x, y, radius), radiate([light, dark], 0.64, 0.3, 0.75));
}

export const beadColours = {
  period: ['#FBB0A6', '#E9655F'],
  fertile: ['#C3E6DD', '#6DB3A5'],
  quiet: ['#FFFFFF', '#E3CFD3'],
  pms: ['#DFD2F3', '#A48BCE'],
  pearl: ['#FFFFFF', '#F8DDAE'],
} satisfies Record<string, [string, string]>;

/** The days of a cycle as a ring of beads; the colour of each day is chosen by its number from 0. */
export function ringOfDays(
  x: number,
  y: number,
  radius: number,
  size: number,
  colourOf: (day: number) => keyof typeof beadColours,
  days = 28,
): string {
  return Array.from({ length: days }, (_, day) => {
    const angle = (day / days) * 2 * Math.PI - Math.PI / 2;
    const [light, dark] = beadColours[colourOf(day)];
    return bead(x + radius * Math.cos(angle), y + radius * Math.sin(angle), size, light, dark);
  }).join('');
}
