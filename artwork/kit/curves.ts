/**
 * Shapes are written as the points that their outline runs through: "0,0 40,10 60,50!".
 * The curve bends softly through each point; a "!" makes a corner of it.
 */
type Knot = {
  x: number;
  y: number;
  corner: boolean;
};

type Point = {
  x: number;
  y: number;
};

/** A closed shape. */
export function shape(points: string): string {
  const all = knots(points);
  // Every knot starts a piece, so the last piece runs from the last knot back to the first.
  return `M${pair(first(all))}${all.map((_, i) => piece(all, i, true)).join('')}Z`;
}

/** An open line. */
export function line(points: string): string {
  const all = knots(points);
  // Dropping one entry leaves one piece fewer than there are knots; i still counts from 0, so
  // piece i joins knot i to knot i + 1.
  return `M${pair(first(all))}${all
    .slice(1)
    .map((_, i) => piece(all, i, false))
    .join('')}`;
}

/** A soft limb, stem or strand along a line whose points carry the width there: "x,y,width". */
export function limb(points: string): string {
  // A corner mark belongs after y, as in "40,10!,8"; after the width it would turn that number
  // into NaN.
  const widths = points
    .trim()
    .split(/\s+/)
    .map((text) => Number(text.split(',')[2]));
  // Cuts the last value off each point, so "40,10,8" reaches knots as "40,10". A point written
  // without a width loses its y here, and knots throws.
  const all = knots(points.replace(/,[^,\s]+(?=\s|$)/g, ''));
  const left: Point[] = [];
  const right: Point[] = [];
  const steps = 12;
  for (let i = 0; i < all.length - 1; i++) {
    const [p0, p1, p2, p3] = cubic(all, i, false);
    // Later pieces skip step 0, which repeats the end of the piece before; three knots give 25
    // points a side.
    for (let step = i === 0 ? 0 : 1; step <= steps; step++) {
      const t = step / steps;
      const u = 1 - t;
      const at = (a: number, b: number, c: number, d: number) =>
        u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
      const slope = (a: number, b: number, c: number, d: number) =>
        u * u * (b - a) + 2 * u * t * (c - b) + t * t * (d - c);
      const dx = slope(p0.x, p1.x, p2.x, p3.x);
      const dy = slope(p0.y, p1.y, p2.y, p3.y);
      // Where the slope is zero, the 1 prevents a division by zero and both sides meet on the line
      // itself.
      const length = Math.hypot(dx, dy) || 1;
      // The width levels off at each knot: between widths 20 and 10, t = 0.25 gives an ease of
      // about 0.156 and a width of about 18.4.
      const ease = t * t * (3 - 2 * t);
      const half = ((widths[i] ?? 0) * (1 - ease) + (widths[i + 1] ?? 0) * ease) / 2;
      const x = at(p0.x, p1.x, p2.x, p3.x);
      const y = at(p0.y, p1.y, p2.y, p3.y);
      left.push({ x: x - (dy / length) * half, y: y + (dx / length) * half });
      right.push({ x: x + (dy / length) * half, y: y - (dx / length) * half });
    }
  }
  const start = (widths[0] ?? 0) / 2;
  const end = (widths.at(-1) ?? 0) / 2;
  const side = (points: Point[]) => points.map((p) => `L${pair(p)}`).join('');
  const cap = (radius: number, to: Point) =>
    `A${number(radius)} ${number(radius)} 0 0 0 ${pair(to)}`;
  // Goes out along the left side, round the end, back along the right side and round the start.
  // The end cap must read the last right point before reverse() turns that array round in place.
  return (
    `M${pair(first(left))}${side(left.slice(1))}${cap(end, first(right.slice(-1)))}` +
    `${side(right.reverse().slice(1))}${cap(start, first(left))}Z`
  );
}

export function ellipse(x: number, y: number, rx: number, ry = rx): string {
  // Two half arcs are needed, since SVG leaves out an arc that ends where it starts.
  return `M${pair({ x: x - rx, y })}A${rx} ${ry} 0 1 1 ${pair({ x: x + rx, y })}A${rx} ${ry} 0 1 1 ${pair({ x: x - rx, y })}Z`;
}

export function box(x: number, y: number, width: number, height: number, radius = 0): string {
  // Keeps the straight edges from going negative: 40 by 26 with radius 20 gets 13, and the upright
  // edges shrink to 0.
  const r = Math.min(radius, width / 2, height / 2);
  const turn = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  return (
    `M${x + r} ${y}h${width - 2 * r}${turn(r, r)}v${height - 2 * r}${turn(-r, r)}` +
    `h${2 * r - width}${turn(-r, -r)}v${2 * r - height}${turn(r, -r)}Z`
  );
}

const number = (value: number) => String(Math.round(value * 10) / 10);
const pair = (point: Point) => `${number(point.x)} ${number(point.y)}`;

function first<T>(list: T[]): T {
  const [item] = list;
  // Also reached by a limb with a single point, whose sides stay empty.
  if (item === undefined) throw new Error('A shape needs points');
  return item;
}

function knots(points: string): Knot[] {
  return points
    .trim()
    .split(/\s+/)
    .map((text) => {
      const [x = Number.NaN, y = Number.NaN] = text.replace('!', '').split(',').map(Number);
      if (Number.isNaN(x + y)) throw new Error(`Not a point: ${text}`);
      return { x, y, corner: text.endsWith('!') };
    });
}

function piece(all: Knot[], index: number, closed: boolean): string {
  const [, b, c, d] = cubic(all, index, closed);
  return `C${pair(b)} ${pair(c)} ${pair(d)}`;
}

/** The cubic curve from the knot at the index to the next one. */
function cubic(all: Knot[], index: number, closed: boolean): [Point, Point, Point, Point] {
  const knot = (i: number) => (closed ? all[(i + all.length) % all.length] : all[i]);
  const from = first([knot(index)].filter((k) => k !== undefined));
  const to = first([knot(index + 1)].filter((k) => k !== undefined));
  // A corner hides its neighbour from the curve, just as the free end of an open line has none;
  // either way that end gets no handle of its own.
  const before = from.corner ? undefined : knot(index - 1);
  const after = to.corner ? undefined : knot(index + 2);
  const leaving = before && handle(before, from, to);
  const arriving = after && handle(after, to, from);
  // Between two corners, or on a line of two points, the piece is straight.
  if (!leaving && !arriving) return [from, between(from, to, 1 / 3), between(from, to, 2 / 3), to];
  // A free end bends as if one single handle served both ends.
  const towards = (end: Point, other: Point, handle: Point) =>
    between(end, between(other, handle, 1.5), 2 / 3);
  return [
    from,
    leaving ?? towards(from, to, arriving ?? to),
    arriving ?? towards(to, from, leaving ?? from),
    to,
  ];
}

const between = (p: Point, q: Point, share: number): Point => ({
  x: p.x + (q.x - p.x) * share,
  y: p.y + (q.y - p.y) * share,
});

/** Centripetal spacing: no loops and no overshoot where points stand close together. */
function handle(before: Point, at: Point, next: Point): Point {
  // The lower limit keeps handle from dividing by zero when two points coincide.
  const reach = (p: Point, q: Point) => Math.max(Math.sqrt(Math.hypot(q.x - p.x, q.y - p.y)), 0.01);
  const near = reach(before, at);
  const far = reach(at, next);
  // With even spacing this is a + (n - b) / 6: for 0, 30 and 60 the handle lies at 40.
  const along = (b: number, a: number, n: number) =>
    (near * near * n - far * far * b + (2 * near * near + 3 * near * far + far * far) * a) /
    (3 * near * (near + far));
  return { x: along(before.x, at.x, next.x), y: along(before.y, at.y, next.y) };
}
