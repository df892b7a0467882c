import { cream, plum, sage } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill, inside, place } from '../kit/paint';

/** One leaf growing from the origin to the right, 100 long. */
export function leaf(light = sage.light, dark = sage.shade): string {
  const blade = shape('0,0! 24,-26 62,-30 100,-8! 72,16 30,18');
  return [
    fill(blade, blend(70, light, dark)),
    inside(blade, fill(limb('0,0,5 50,-6,4 96,-8,1'), dark, 0.7)),
  ].join('');
}

/** A round pot of earth; the origin is the middle of its rim, from which a plant grows. */
export function pot(): string {
  const round = shape('-82,0! 82,0! 78,70 50,140 0,150 -50,140 -78,70');
  return [
    fill(shape('-70,2 0,-12 70,2 0,14'), plum.deep),
    fill(round, blend(20, cream.base, cream.light, cream.shade)),
    fill(
      shape('-90,-6 -60,4 0,9 60,4 90,-6 92,22 60,33 0,38 -60,33 -92,22'),
      blend(10, cream.light, cream.base),
    ),
  ].join('');
}

export function seedling(): string {
  return [
    fill(limb('0,10,13 4,-70,10 -2,-150,8'), sage.shade),
    place({ x: 2, y: -70, turn: -28, scale: 0.95 }, leaf()),
    place({ x: 2, y: -92, turn: 24, scale: 0.95, mirror: true }, leaf()),
    place({ x: -2, y: -146, turn: -52, scale: 0.8 }, leaf()),
    place({ x: -2, y: -144, turn: 60, scale: 0.62, mirror: true }, leaf()),
    pot(),
  ].join('');
}
