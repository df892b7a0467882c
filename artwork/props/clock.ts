import { cream, plum } from '../kit/colours';
import { ellipse } from '../kit/curves';
import { blend, fill, stroke } from '../kit/paint';

/** A round clock without figures, 400 wide; hours are shown by marks and hands. */
export function clock(hour: number, minute: number, rim = plum.base): string {
  const hand = (share: number, length: number, width: number) => {
    const angle = share * 2 * Math.PI;
    return stroke(
      `M0 0L${length * Math.sin(angle)} ${-length * Math.cos(angle)}`,
      plum.deep,
      width,
    );
  };
  const marks = Array.from({ length: 12 }, (_, i) => {
    const angle = (i / 12) * 2 * Math.PI;
    return fill(ellipse(150 * Math.sin(angle), -150 * Math.cos(angle), i % 3 ? 5 : 9), cream.deep);
  });
  return [
    fill(ellipse(0, 0, 200), rim),
    fill(ellipse(0, 0, 176), blend(60, '#FFFFFF', cream.light, cream.base)),
    ...marks,
    hand((hour + minute / 60) / 12, 84, 15),
    hand(minute / 60, 128, 10),
    fill(ellipse(0, 0, 15), plum.deep),
  ].join('');
}

/** A thick arc that starts at the top; the share of the circle goes from 0 to 1. */
export function arc(radius: number, share: number, colour: string, width: number): string {
  const angle = share * 2 * Math.PI;
  const end = `${radius * Math.sin(angle)} ${-radius * Math.cos(angle)}`;
  return stroke(
    `M0 ${-radius}A${radius} ${radius} 0 ${share > 0.5 ? 1 : 0} 1 ${end}`,
    colour,
    width,
  );
}
