import { box, limb, shape } from '../kit/curves';
import { fill, type Paint } from '../kit/paint';

/** A speech shape with lines of talk, 250 wide; its tail points down to the left. */
export function speech(paint: Paint, ink: string): string {
  return [
    fill(box(-125, -90, 250, 160, 60) + shape('-80,40! -20,60! -96,112!'), paint),
    fill(limb('-64,-34,13 64,-34,13'), ink),
    fill(limb('-64,0,13 30,0,13'), ink),
    fill(limb('-64,34,13 50,34,13'), ink),
  ].join('');
}
