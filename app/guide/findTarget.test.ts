import { findTarget } from './findTarget';

type Place = [y: number, height: number];

/** Finds a target that lies at the given places, one a measurement, and tells what was scrolled. */
function search(places: Place[], scrolled?: number) {
  const offset = { current: scrolled ?? 0 };
  const scrolls: number[] = [];
  const found: number[] = [];
  let measured = 0;
  const measureInWindow = (callback: (...rect: [number, number, number, number]) => void) => {
    const [y, height] = places[Math.min(measured, places.length - 1)] as Place;
    measured += 1;
    callback(0, y, height && 100, height);
  };
  const scrollTo = ({ y }: { y: number }) => scrolls.push(y);
  const stop = findTarget({
    target: { current: { measureInWindow } },
    band: { top: 50, bottom: 700 },
    scroll:
      scrolled === undefined ? undefined : { ref: { current: { scrollTo } as never }, offset },
    onFound: ({ y }) => found.push(y),
  });
  return { scrolls, found, stop };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, Place[], number | undefined, number[], number[]]>([
  ['in sight', [[100, 200]], 500, [], [100]],
  [
    'below, scrolled until its bottom is in sight',
    [
      [800, 200],
      [500, 200],
    ],
    500,
    [800],
    [500],
  ],
  [
    'above, scrolled no further than to the top',
    [
      [-300, 100],
      [30, 100],
      [60, 100],
    ],
    200,
    [0, 0],
    [60],
  ],
  [
    'too tall, its top first',
    [
      [90, 900],
      [50, 900],
    ],
    0,
    [40],
    [50],
  ],
  [
    'out of sight for good, shown where it is after three scrolls',
    [[900, 50]],
    0,
    [250, 500, 750],
    [900],
  ],
  ['fixed, never scrolled', [[900, 50]], undefined, [], [900]],
  [
    'not laid out at first',
    [
      [0, 0],
      [0, 0],
      [100, 50],
    ],
    0,
    [],
    [100],
  ],
  ['never laid out', [[0, 0]], 0, [], []],
])('a target that is %s', (_, places, scrolled, scrolls, found) => {
  const result = search(places, scrolled);
  jest.runAllTimers();
  expect(result).toMatchObject({ scrolls, found });
});

test('a search that was called off finds nothing', () => {
  const { found, stop } = search([[100, 200]]);
  stop();
  jest.runAllTimers();
  expect(found).toEqual([]);
});
