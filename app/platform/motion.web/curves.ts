/** From 0 to 1, how far a motion has come when this part of its time has passed. */
export type EasingFunction = (progress: number) => number;

/**
 * The curve runs from (0, 0) to (1, 1). `x1` and `x2` must lie between 0 and 1, or time would run
 * backwards and the halving below could miss.
 */
function bezier(x1: number, y1: number, x2: number, y2: number): EasingFunction {
  const along = (first: number, second: number, at: number) =>
    3 * first * at * (1 - at) ** 2 + 3 * second * at ** 2 * (1 - at) + at ** 3;
  return (progress) => {
    // The halving only comes near the ends; a motion has to start and stop exactly on them.
    if (progress === 0 || progress === 1) return progress;
    let low = 0;
    let high = 1;
    // Twenty halvings bring the gap from 1 to just under a millionth.
    while (high - low > 1e-6) {
      const middle = (low + high) / 2;
      if (along(x1, x2, middle) < progress) low = middle;
      else high = middle;
    }
    return along(y1, y2, high);
  };
}

export const Easing = {
  linear: (progress: number) => progress,
  quad: (progress: number) => progress ** 2,
  cubic: (progress: number) => progress ** 3,
  sin: (progress: number) => 1 - Math.cos((progress * Math.PI) / 2),
  bezier,
  bezierFn: bezier,
  // Plays a curve backwards, so that it slows down at its end: `out(quad)` at 0.5 gives 1 - 0.25 =
  // 0.75.
  out:
    (easing: EasingFunction): EasingFunction =>
    (progress) =>
      1 - easing(1 - progress),
  inOut:
    (easing: EasingFunction): EasingFunction =>
    (progress) =>
      progress < 0.5 ? easing(2 * progress) / 2 : 1 - easing(2 - 2 * progress) / 2,
};

export const Extrapolation = { CLAMP: 'clamp', EXTEND: 'extend' } as const;

/** Where a value of the rising `inputs` lies on the line through the `outputs`. */
export function interpolate(
  value: number,
  inputs: number[],
  outputs: number[],
  extrapolation: 'clamp' | 'extend' = Extrapolation.EXTEND,
) {
  const last = inputs.length - 1;
  const point = (place: number) => [inputs[place], outputs[place]] as [number, number];
  let end = 1;
  // Stops at the last pair, so a value past either end is measured on the outermost line.
  while (end < last && value > point(end)[0]) end++;
  const [x1, y1] = point(end - 1);
  const [x2, y2] = point(end);
  // With inputs 0 and 100, a value of 150 gives 1.5, which clamping brings back to 1.
  const way = (value - x1) / (x2 - x1);
  const clamped = extrapolation === Extrapolation.CLAMP ? Math.min(1, Math.max(0, way)) : way;
  return y1 + clamped * (y2 - y1);
}
