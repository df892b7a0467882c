/*
 * Plays motions on a clock that the tests move by hand and compares the values seen on the way.
 * Each test gets fresh fake timers and a browser's frame functions built on them, so that moving
 * the clock also draws the frames. The wish for less motion is a variable that a test can switch
 * on.
 */
import { Easing } from './curves';
import {
  type Motion,
  ReduceMotion,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from './motions';
import { cancelAnimation, makeMutable } from './sharedValue';

const FRAME = 10;
let reduced: boolean;

beforeEach(() => {
  reduced = false;
  jest.useFakeTimers();
  // Comes after the fake timers, because `clearTimeout` is taken over as it is at this moment.
  Object.assign(globalThis, {
    matchMedia: () => ({ matches: reduced }),
    requestAnimationFrame: (draw: () => void) => setTimeout(draw, FRAME),
    cancelAnimationFrame: clearTimeout,
  });
});
afterEach(() => jest.useRealTimers());

const { linear } = Easing;
/**
 * At an even speed the expected numbers can be worked out: 10 in 100 ms is 5 after 50.
 */
const straight = (to: number, duration = 100) => withTiming(to, { duration, easing: linear });

/** What a value that starts at 0 is at once and after every 50 ms. */
function course(motion: Motion, steps = 6) {
  const value = makeMutable(0);
  value.set(motion);
  return Array.from({ length: steps }, (_, step) => {
    // The first reading is taken before the clock moves, and shows what `set` does at once.
    if (step > 0) jest.advanceTimersByTime(50);
    return Math.round(value.get());
  });
}

// A plain repeat is back at 0 after 100 ms, where its next round starts, so 10 is never read. To
// and fro it turns at 10 instead, and two rounds end at 0 after 200 ms.
test.each([
  ['a straight way', straight(10), [0, 5, 10, 10, 10, 10]],
  ['slow at both ends', withTiming(100, { duration: 200 }), [0, 13, 50, 88, 100, 100]],
  ['after a delay', withDelay(100, straight(10)), [0, 0, 0, 5, 10, 10]],
  ['there and further', withSequence(straight(10), straight(30)), [0, 5, 10, 20, 30, 30]],
  ['for ever', withRepeat(straight(10), -1), [0, 5, 0, 5, 0, 5]],
  ['to and fro for ever', withRepeat(straight(10), -1, true), [0, 5, 10, 5, 0, 5]],
  ['to and fro once', withRepeat(straight(10), 2, true), [0, 5, 10, 5, 0, 0]],
])('moves %s', (_, motion, values) => {
  expect(course(motion)).toEqual(values);
});

test('a spring swings past its end and rests there', () => {
  // Damping of 10 is far below 2 * √(4 * 170), about 52, so the spring overshoots; 200 readings
  // give it almost ten seconds to settle.
  const values = course(withSpring(100, { mass: 4, damping: 10, stiffness: 170 }), 200);
  expect(Math.max(...values)).toBeGreaterThan(130);
  expect(values.at(-1)).toBe(100);
});

test('a motion tells whether it reached its end, and stops for the next one', async () => {
  const told: boolean[] = [];
  const value = makeMutable(0);
  const go = () => value.set(withTiming(1, { duration: 50 }, (finished) => told.push(finished)));
  go();
  jest.advanceTimersByTime(100);
  expect(told).toEqual([true]);

  value.set(0);
  go();
  // A plain value ends the running motion as well, which accounts for the first `false`; the
  // cancelling below brings the second.
  value.set(5);
  go();
  jest.advanceTimersByTime(20);
  cancelAnimation(value);
  const left = value.get();
  jest.advanceTimersByTime(100);
  expect(told).toEqual([true, false, false]);
  expect(value.get()).toBe(left);
});

const never = { duration: 100, easing: linear, reduceMotion: ReduceMotion.Never };

// Two readings are enough: a motion that is left out stands at its end in the first one, its delay
// skipped too, while one that still runs shows 0 and then 5.
test.each([
  ['goes to its end', withDelay(100, straight(10)), [10, 10]],
  ['repeats nothing', withRepeat(withSequence(straight(5), straight(10)), -1), [10, 10]],
  ['stays where it would return to', withRepeat(straight(10), -1, true), [0, 0]],
  ['moves where it must', withTiming(10, never), [0, 5]],
  ['lets its parts move', withSequence(ReduceMotion.Never, straight(10)), [0, 5]],
])('with less motion wanted a value %s', (_, motion, values) => {
  // The table's motions are made already, so the wish must be looked up when a motion is set, not
  // when it is built.
  reduced = true;
  expect(course(motion, 2)).toEqual(values);
});
