/*
 * Builds flowers as strings of shapes, where whatever comes later in a string covers what came
 * before. A single petal is turned about the origin to make the open flower, while the tulip has
 * its own two petal shapes, fanned out by one angle.
 */
import { type SoftTones, sage, type Tones } from '../kit/colours';
import { ellipse, limb, shape } from '../kit/curves';
import { blend, fill, place, radiate } from '../kit/paint';
import { leaf } from './seedling';

/** One petal from the origin upwards, 120 long. */
export function petal(tones: SoftTones): string {
  return fill(
    shape('0,0! 34,-46 30,-96 0,-122 -30,-96 -34,-46'),
    blend(80, tones.light, tones.base, tones.shade),
  );
}

/** A flower seen from above, about 250 wide. */
export function openFlower(tones: SoftTones, petals = 8): string {
  // With 8 petals the step is 45 degrees. The second, smaller ring starts at 180 / 8 = 22.5
  // degrees, so its petals lie over the gaps of the first.
  const ring = (turn: number, scale: number) =>
    Array.from({ length: petals }, (_, i) =>
      place({ turn: turn + (i * 360) / petals, scale }, petal(tones)),
    );
  return [
    ...ring(0, 1),
    ...ring(180 / petals, 0.72),
    fill(ellipse(0, 0, 24), radiate(['#FFE9B8', '#EDA94F'])),
  ].join('');
}

/**
 * A tulip whose stem ends at the origin; from 0, a closed bud, to 1, wide open.
 * About 190 high, 150 to 250 wide.
 */
export function tulip(tones: Tones, opened = 0.4): string {
  const outer = shape('0,0! 44,-14 66,-70 44,-150 22,-186! -6,-150 -16,-80');
  const inner = shape('0,0! 50,-30 54,-110 0,-190! -54,-110 -50,-30');
  // Degrees the outer petals lean: 6 when closed, 50 when wide open, 23.6 at the default 0.4. The
  // back pair leans 0.45 of that.
  const spread = 6 + 44 * opened;
  return [
    place({ turn: -spread * 0.45, scale: 0.96 }, fill(inner, blend(90, tones.base, tones.deep))),
    place({ turn: spread * 0.45, scale: 0.96 }, fill(inner, blend(90, tones.base, tones.deep))),
    place({ turn: spread }, fill(outer, blend(60, tones.light, tones.base, tones.shade))),
    place(
      { turn: -spread, mirror: true },
      fill(outer, blend(60, tones.light, tones.base, tones.shade)),
    ),
    place({ scale: 0.9 - 0.14 * opened }, fill(inner, blend(70, tones.light, tones.base))),
  ].join('');
}

export function stem(
  points: string,
  ...leaves: { x: number; y: number; turn: number; mirror?: boolean }[]
): string {
  // Leaves come after the stalk and so cover it where they join.
  return (
    fill(limb(points), blend(90, sage.base, sage.shade)) +
    leaves.map((at) => place(at, leaf())).join('')
  );
}
