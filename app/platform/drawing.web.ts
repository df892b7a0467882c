import * as Native from 'react-native';

/** Known only to the browser's build of the library: an element that takes a phone's styles. */
const { unstable_createElement: createElement } = Native as unknown as {
  unstable_createElement: (tag: string, props: object) => React.ReactElement;
};

/** Keeps its size beside a long text, as it does on a phone. */
export const Svg = ({ style, ...props }: { style?: object }) =>
  createElement('svg', { ...props, style: [{ flexShrink: 0 }, style] });

/** The parts of a drawing are the browser's own. */
export const Circle = 'circle';
export const Defs = 'defs';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Line = 'line';
export const Path = 'path';
export const RadialGradient = 'radialGradient';
export const Rect = 'rect';
export const Stop = 'stop';
export const Text = 'text';
