/** A colour, or a gradient made by one of the functions below. */
export type Paint = string | Gradient;

type Gradient = {
  markup: (id: string) => string;
};

let ids = 0;
const newId = () => `i${++ids}`;

/** A soft change of colour across a shape; 0 runs from left to right, 90 from top to bottom. */
export function blend(angle: number, ...colours: string[]): Gradient {
  const turn = (angle * Math.PI) / 180;
  const dx = Math.cos(turn) / 2;
  const dy = Math.sin(turn) / 2;
  const ends = `x1="${0.5 - dx}" y1="${0.5 - dy}" x2="${0.5 + dx}" y2="${0.5 + dy}"`;
  return {
    markup: (id) => `<linearGradient id="${id}" ${ends}>${stops(colours)}</linearGradient>`,
  };
}

/** From the middle of a shape (or the given point of its box, 0 to 1) outwards. */
export function radiate(colours: string[], x = 0.5, y = 0.5, radius = 0.5): Gradient {
  const circle = `cx="${x}" cy="${y}" r="${radius}"`;
  return {
    markup: (id) => `<radialGradient id="${id}" ${circle}>${stops(colours)}</radialGradient>`,
  };
}

function stops(colours: string[]): string {
  return colours
    .map(
      (colour, i) =>
        `<stop offset="${i / Math.max(colours.length - 1, 1)}" stop-color="${colour}"/>`,
    )
    .join('');
}

export function fill(path: string, paint: Paint, opacity = 1): string {
  if (typeof paint === 'string') return `<path d="${path}" fill="${paint}" opacity="${opacity}"/>`;
  const id = newId();
  return `${paint.markup(id)}<path d="${path}" fill="url(#${id})" opacity="${opacity}"/>`;
}

export function stroke(path: string, colour: string, width: number, opacity = 1): string {
  return `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;
}

/** Draws only what lies inside the path: shade and light on a shape, patterns on cloth. */
export function inside(path: string, ...drawing: string[]): string {
  const id = newId();
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${drawing.join('')}</g>`;
}

export function blur(radius: number, ...drawing: string[]): string {
  const id = newId();
  const area = 'x="-50%" y="-50%" width="200%" height="200%"';
  return `<filter id="${id}" ${area}><feGaussianBlur stdDeviation="${radius}"/></filter><g filter="url(#${id})">${drawing.join('')}</g>`;
}

export type Placement = {
  x?: number;
  y?: number;
  scale?: number;
  turn?: number;
  mirror?: boolean;
};

/** Moves a part that was drawn around its own origin to its place in the picture. */
export function place(
  { x = 0, y = 0, scale = 1, turn = 0, mirror }: Placement,
  ...drawing: string[]
) {
  const size = mirror ? `${-scale} ${scale}` : scale;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${drawing.join('')}</g>`;
}

export function picture(width: number, height: number, ...drawing: string[]): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing.join('')}</svg>`;
}
