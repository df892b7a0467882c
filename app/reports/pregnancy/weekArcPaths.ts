const CENTRE = { x: 150, y: 118 };
const RADIUS = 100;
const LAST_WEEK = 40;
const SWEEP = 240;

/** Trimesters in weeks, with a little air between them. */
export const arcSegments = [
  { from: 0, to: 13.6 },
  { from: 14.2, to: 27.6 },
  { from: 28.2, to: 40 },
] as const;

/** Where a week stands on the arc, which begins at the lower left and runs over the top. */
export function weekPoint(week: number, radius = RADIUS) {
  const angle = ((150 + (week / LAST_WEEK) * SWEEP) * Math.PI) / 180;
  return { x: CENTRE.x + radius * Math.cos(angle), y: CENTRE.y + radius * Math.sin(angle) };
}

export function arcPath(from: number, to: number): string {
  const start = weekPoint(from);
  const end = weekPoint(to);
  const large = ((to - from) / LAST_WEEK) * SWEEP > 180 ? 1 : 0;
  const at = ({ x, y }: { x: number; y: number }) => `${x.toFixed(1)} ${y.toFixed(1)}`;
  return `M${at(start)}A${RADIUS} ${RADIUS} 0 ${large} 1 ${at(end)}`;
}
