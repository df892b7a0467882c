/**
 * How a cycle lies around a circle. Angles are degrees, 0 at the top, growing clockwise; rings are
 * drawn in a square of 240 units. The dial calls these also on the display thread.
 */

const BEAD_RADIUS = 96;
/** The same as shares of the dial's side on screen. */
const RADIUS_SHARE = 0.4;
const DEAD_CENTRE_SHARE = 0.16;
/** Points on screen, whatever the dial's size: as wide as a fingertip needs. */
const TOUCH_BAND = 26;

// A number, since the display thread can't look a constant up for a parameter's usual value.
export function dialPoint(angle: number, radius: number, centre = 120) {
  'worklet';
  const radians = ((angle - 90) * Math.PI) / 180;
  return { x: centre + radius * Math.cos(radians), y: centre + radius * Math.sin(radians) };
}

/** The path of a clockwise arc of less than a full turn. */
export function dialArc(start: number, end: number, radius = BEAD_RADIUS): string {
  const from = dialPoint(start, radius);
  const to = dialPoint(end, radius);
  const large = end - start > 180 ? 1 : 0;
  return `M ${from.x} ${from.y} A ${radius} ${radius} 0 ${large} 1 ${to.x} ${to.y}`;
}

/** Where a day begins on the ring; nothing for a day that is not on it. */
export function sampleDialAngle(day: number, length = 28): number | undefined {
  'worklet';
  if (!Number.isInteger(day) || !Number.isInteger(length)) return undefined;
  if (length < 2 || day < 1 || day > length) return undefined;
  return ((day - 1) / length) * 360;
}

/** The direction of a touch; nothing when it lies in the centre or, if asked, off the ring. */
export function dialTouchAngle(
  x: number,
  y: number,
  size: number,
  ringOnly = false,
): number | undefined {
  'worklet';
  if (!Number.isFinite(x) || !Number.isFinite(y) || !Number.isFinite(size) || size <= 0)
    return undefined;
  const dx = x - size / 2;
  const dy = y - size / 2;
  const distance = Math.sqrt(dx * dx + dy * dy);
  if (distance < DEAD_CENTRE_SHARE * size) return undefined;
  if (ringOnly && Math.abs(distance - RADIUS_SHARE * size) > TOUCH_BAND) return undefined;
  return ((Math.atan2(dy, dx) * 180) / Math.PI + 450) % 360;
}

/** The radii on screen between which a touch is on the ring. */
export const dialTouchBand = (size: number) => ({
  inner: RADIUS_SHARE * size - TOUCH_BAND,
  outer: RADIUS_SHARE * size + TOUCH_BAND,
});

/** The day whose place is nearest to an angle; half-way it is the later one. */
export function dialDayAtAngle(angle: number, length = 28): number {
  'worklet';
  const turn = ((angle % 360) + 360) % 360;
  return (Math.round((turn / 360) * length) % length) + 1;
}

/** The same direction as the target, at most half a turn away from the current angle. */
export function nearestDialAngle(target: number, current: number): number {
  'worklet';
  return current + (((((target - current + 180) % 360) + 360) % 360) - 180);
}
