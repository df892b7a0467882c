/*
 * Turns and shrinks the bottle, gives it to the reclining figure to hold, then shifts the finished
 * drawing 36 to the left as a whole.
 */
import { recliningWoman } from '../figure/recliningWoman';
import { cream, plum, rose } from '../kit/colours';
import { place } from '../kit/paint';
import { hotWaterBottle } from '../props/hotWaterBottle';

/** She rests with a hot-water bottle on her belly. */
export function period(): string {
  const bottle = place({ x: 690, y: 700, turn: 30, scale: 0.85 }, hotWaterBottle(rose));
  const woman = recliningWoman({ scarf: rose, top: cream, trousers: plum, holds: bottle });
  return place({ x: -36 }, woman);
}
