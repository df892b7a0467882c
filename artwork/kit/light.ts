import { ellipse } from './curves';
import { blur, fill, radiate } from './paint';

/** The shine around something that matters. */
export function glow(x: number, y: number, radius: number, colour = '#FFF6DF'): string {
  return fill(ellipse(x, y, radius), radiate([colour, `${colour}00`]));
}

/** The soft shadow of something that stands at the given place. */
export function shadow(
  x: number,
  y: number,
  width: number,
  colour = '#4A2B48',
  opacity = 0.22,
): string {
  return blur(9, fill(ellipse(x, y, width / 2, width / 14 + 5), colour, opacity));
}
