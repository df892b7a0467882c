import { Easing, type EasingFunction } from './curves';

/** Gives a value for every frame and at last the one to stay at; `still` goes there at once. */
export type Motion = (from: number, still: boolean) => Generator<number, number, void>;

/** Told whether the motion reached its end. */
type Callback = (finished: boolean) => void;

export const ReduceMotion = { System: 'system', Always: 'always', Never: 'never' } as const;
type ReduceMotion = (typeof ReduceMotion)[keyof typeof ReduceMotion];

export const prefersStillness = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** A part of a motion does as the whole, unless it says otherwise. */
const isStill = (whole: boolean, own: ReduceMotion = ReduceMotion.System) =>
  own === ReduceMotion.System ? whole : own === ReduceMotion.Always;

function* reporting(steps: ReturnType<Motion>, callback?: Callback) {
  let finished = false;
  try {
    const end = yield* steps;
    finished = true;
    return end;
  } finally {
    // Later, so that it may set the value that has just moved.
    if (callback) queueMicrotask(() => callback(finished));
  }
}

type Timing = { duration?: number; easing?: EasingFunction; reduceMotion?: ReduceMotion };

export function withTiming(to: number, timing: Timing = {}, callback?: Callback): Motion {
  const { duration = 300, easing = Easing.inOut(Easing.quad), reduceMotion } = timing;
  function* steps(from: number, whole: boolean) {
    if (isStill(whole, reduceMotion)) return to;
    const start = performance.now();
    for (let passed = 0; passed < duration; passed = performance.now() - start)
      yield from + (to - from) * easing(passed / duration);
    return to;
  }
  return (from, still) => reporting(steps(from, still), callback);
}

type Spring = { mass: number; damping: number; stiffness: number };

/** For springs that swing past their end before they rest. */
export function withSpring(to: number, { mass, damping, stiffness }: Spring): Motion {
  const decay = damping / (2 * mass);
  const pace = Math.sqrt(stiffness / mass - decay ** 2);
  // Until a ten-thousandth of the way is left.
  const seconds = Math.log(10_000) / decay;
  const easing = (progress: number) => {
    const time = progress * seconds;
    const swing = Math.cos(pace * time) + (decay / pace) * Math.sin(pace * time);
    return 1 - Math.exp(-decay * time) * swing;
  };
  return withTiming(to, { duration: 1000 * seconds, easing });
}

export function withDelay(delay: number, motion: Motion, reduceMotion?: ReduceMotion): Motion {
  return function* (from, whole) {
    const still = isStill(whole, reduceMotion);
    const start = performance.now();
    if (!still) while (performance.now() - start < delay) yield from;
    return yield* motion(from, still);
  };
}

export function withSequence(...parts: (ReduceMotion | Motion)[]): Motion {
  const own = parts.find((part) => typeof part === 'string');
  const motions = parts.filter((part) => typeof part === 'function');
  return function* (from, whole) {
    let end = from;
    for (const motion of motions) end = yield* motion(end, isStill(whole, own));
    return end;
  };
}

/** `times` below 0 is for ever; with `reverse` every other turn goes back. */
export function withRepeat(
  motion: Motion,
  times = 2,
  reverse = false,
  callback?: Callback,
  reduceMotion?: ReduceMotion,
): Motion {
  function* steps(from: number, whole: boolean) {
    const still = isStill(whole, reduceMotion);
    const returns = reverse && times % 2 !== 1;
    if (still) return returns ? from : yield* motion(from, still);
    let end = from;
    for (let turn = 0; turn !== times; turn++) {
      if (reverse && turn % 2 === 1)
        for (const value of motion(from, still)) yield from + end - value;
      else end = yield* motion(from, still);
    }
    return returns ? from : end;
  }
  return (from, still) => reporting(steps(from, still), callback);
}
