type Point = [x: number, y: number];
type Cubic = [Point, Point, Point, Point];

/** A pen stroke: its middle line (M, C and L, one command a segment) and the width at each knot. */
export type Stroke = {
  line: string;
  widths: number[];
  /** Cut straight, where another stroke takes over. */
  flatStart?: boolean;
};

/** Pieces per segment: enough that the outline stays within a tenth of a unit of the true one. */
const PIECES = 5;

/** The outline of a stroke with round ends. Strokes may overlap under the non-zero fill rule. */
export function outline({ line, widths, flatStart }: Stroke): string {
  const segments = parse(line);
  if (widths.length !== segments.length + 1) throw new Error(`One width a knot: ${line}`);
  const there = side(segments, widths, 1);
  const back = side(segments, widths, -1)
    .reverse()
    .map((cubic) => cubic.toReversed() as Cubic);
  const [start] = there[0] as Cubic;
  const [turn] = back[0] as Cubic;
  return `M${text(start)}${curves(there)}${cap(widths.at(-1), turn)}${curves(back)}${flatStart ? '' : cap(widths[0], start)}Z`;
}

function parse(line: string): Cubic[] {
  const segments: Cubic[] = [];
  let at: Point = [0, 0];
  for (const [, command, numbers = ''] of line.matchAll(/([MCL])([^MCL]*)/g)) {
    const [first, second, third] = points(numbers) as [Point, Point, Point];
    if (command === 'C') segments.push([at, first, second, third]);
    if (command === 'L')
      segments.push([at, between(at, first, 1 / 3), between(at, first, 2 / 3), first]);
    at = third ?? first;
  }
  return segments;
}

function points(numbers: string): Point[] {
  const pairs = numbers.match(/[\d.]+ [\d.]+/g) ?? [];
  return pairs.map((pair) => pair.split(' ').map(Number) as Point);
}

/** One edge of the stroke, as curves that pass through it and share its direction at every joint. */
function side(segments: Cubic[], widths: number[], sign: 1 | -1): Cubic[] {
  return segments.flatMap((segment, i) => {
    const edge = (t: number): Point => {
      const [x, y] = position(segment, t);
      const [dx, dy] = direction(segment, t);
      const eased = t * t * (3 - 2 * t);
      const width = (widths[i] ?? 0) * (1 - eased) + (widths[i + 1] ?? 0) * eased;
      const reach = (sign * width) / 2 / Math.hypot(dx, dy);
      return [x - dy * reach, y + dx * reach];
    };
    const handle = (t: number, step: number): Point => {
      const [x, y] = edge(t);
      const [nearX, nearY] = edge(t + step * 1e-5);
      const length = 1 / PIECES / 3 / 1e-5;
      return [x + (nearX - x) * length, y + (nearY - y) * length];
    };
    return Array.from({ length: PIECES }, (_, piece): Cubic => {
      const from = piece / PIECES;
      const to = (piece + 1) / PIECES;
      return [edge(from), handle(from, 1), handle(to, -1), edge(to)];
    });
  });
}

function position([a, b, c, d]: Cubic, t: number): Point {
  const abc = between(between(a, b, t), between(b, c, t), t);
  const bcd = between(between(b, c, t), between(c, d, t), t);
  return between(abc, bcd, t);
}

function direction([a, b, c, d]: Cubic, t: number): Point {
  const from = between(between(a, b, t), between(b, c, t), t);
  const to = between(between(b, c, t), between(c, d, t), t);
  return [to[0] - from[0], to[1] - from[1]];
}

const between = (a: Point, b: Point, t: number): Point => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
];

const tenth = (value: number) => String(Math.round(value * 10) / 10);
const text = (point: Point) => point.map(tenth).join(' ');
const curves = (list: Cubic[]) =>
  list.map(([, b, c, d]) => `C${[b, c, d].map(text).join(' ')}`).join('');
const cap = (width = 0, to: Point) => `A${tenth(width / 2)} ${tenth(width / 2)} 0 0 0 ${text(to)}`;
