import { box, ellipse } from '../kit/curves';
import { blend, fill } from '../kit/paint';

/** A soft cloud about the origin, 300 wide and 150 high. */
export function cloud(light: string, dark: string): string {
  const body =
    ellipse(-60, -14, 58) + ellipse(26, -32, 74) + ellipse(98, 10, 50) + box(-150, -4, 300, 66, 33);
  return fill(body, blend(80, light, dark));
}
