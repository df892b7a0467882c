import { splashArtwork } from '@/core/design/tokens';
import { Easing, Extrapolation, interpolate, type SharedValue } from '@/platform/motion';

/** How one property changes while the splash settles; times in milliseconds from its start. */
type Phase = {
  start: number;
  duration: number;
  /** The two control points of a cubic Bézier curve. */
  easing: readonly [x1: number, y1: number, x2: number, y2: number];
  /** Values along the eased way, and their places on it from 0 to 1: by default both its ends. */
  values: number[];
  places?: number[];
  steps?: number;
};

/** The same change as a function of the settle's progress from 0 to 1, straight between samples. */
type Track = { inputs: number[]; outputs: number[] };

export function track({
  start,
  duration,
  easing,
  values,
  places = [0, 1],
  steps = 16,
}: Phase): Track {
  const eased = Easing.bezierFn(...easing);
  const inputs: number[] = [];
  const outputs: number[] = [];
  const sample = (input: number, place: number) => {
    if (input <= (inputs.at(-1) ?? -1)) return;
    inputs.push(input);
    outputs.push(interpolate(place, places, values));
  };
  sample(0, 0);
  for (let step = 0; step <= steps; step++) {
    const time = start + (step / steps) * duration;
    sample(Math.min(1, time / splashArtwork.settleMs), eased(step / steps));
  }
  sample(1, 1);
  return { inputs, outputs };
}

/** The property's value at this moment, read on the display thread. */
export function follow(progress: SharedValue<number>, { inputs, outputs }: Track): number {
  'worklet';
  return interpolate(progress.get(), inputs, outputs, Extrapolation.CLAMP);
}
