import {
  dialArc,
  dialDayAtAngle,
  dialPoint,
  dialTouchAngle,
  nearestDialAngle,
  sampleDialAngle,
} from './dialGeometry';

test('a touch on the place of any day of any cycle means that day', () => {
  const size = 372;
  for (let length = 21; length <= 90; length += 1)
    for (let day = 1; day <= length; day += 1) {
      const place = dialPoint(sampleDialAngle(day, length) ?? Number.NaN, 0.4 * size, size / 2);
      const angle = dialTouchAngle(place.x, place.y, size, true) ?? Number.NaN;
      // However often the knob has gone round.
      expect([length, dialDayAtAngle(nearestDialAngle(angle, 1000), length)]).toEqual([
        length,
        day,
      ]);
    }
});

test.each([
  [359, 28, 1],
  [353, 28, 28],
  [354, 28, 1],
  [-10, 28, 28],
  [725, 28, 1],
  [5, 36, 2],
  [4.999, 36, 1],
  [90, 2, 2],
  [270, 2, 1],
])('%d degrees of %d days is day %d', (angle, length, day) => {
  expect(dialDayAtAngle(angle, length)).toBe(day);
});

test.each([
  [10, 350, 370],
  [350, 10, -10],
  [180, 0, -180],
  [370, 725, 730],
])('the knob goes to %d from %d by the shorter way', (target, current, nearest) => {
  expect(nearestDialAngle(target, current)).toBe(nearest);
});

test('only a touch on the ring takes the knob; a drag may leave it, but not through the centre', () => {
  const at = (fromCentre: number, ringOnly: boolean) =>
    dialTouchAngle(150 + fromCentre, 150, 300, ringOnly);
  expect([93, 95, 120, 145, 147].map((distance) => at(distance, true))).toEqual([
    undefined,
    90,
    90,
    90,
    undefined,
  ]);
  expect([47, 49, 400].map((distance) => at(distance, false))).toEqual([undefined, 90, 90]);
});

test('an arc starts at the top and takes the long way only beyond half a turn', () => {
  expect(dialArc(0, 42)).toMatch(/^M 120 24 A 96 96 0 0 1 184\.2\d+ 48\.6\d+$/);
  expect(dialArc(0, 270)).toContain(' 0 1 1 ');
});
