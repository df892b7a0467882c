import { makeMutable } from '@/platform/motion';
import { follow, track } from './track';

test.each([
  ['before it starts', 0, 300],
  ['at its start', 740, 300],
  ['half-way', 1120, 150],
  ['at its end', 1500, 0],
])('a phase %s', (_, time, value) => {
  const phase = { start: 740, duration: 760, easing: [0, 0, 1, 1], values: [300, 0] } as const;
  const progress = makeMutable(time / 1500);
  expect(follow(progress, track({ ...phase, values: [...phase.values] }))).toBeCloseTo(value);
});
