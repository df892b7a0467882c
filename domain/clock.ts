/**
 * So long may a reply take that tells the time. A clock that is off by less counts as right; any
 * more would give her a tomorrow that the back end doesn't take yet.
 */
const CLOCK_TOLERANCE_MS = 15_000;
let clockAhead = 0;

/** Takes over the true time. On a phone that is set to another day she would log into that one. */
export function correctClock(now: number): void {
  const ahead = Date.now() - now;
  if (Math.abs(ahead - clockAhead) > CLOCK_TOLERANCE_MS) clockAhead = ahead;
}

/** As far as it is known: in ms, whatever the phone is set to. */
export const trueTime = () => Date.now() - clockAhead;
