import Svg, { Defs, Ellipse, RadialGradient, Stop } from 'react-native-svg';

/** How the light falls off from the middle to the edge: place and share of its strength. */
const falloff = [
  [0, 1],
  [0.25, 0.86],
  [0.5, 0.5],
  [0.75, 0.14],
  [1, 0],
] as const;

type Props = {
  /** Unique on the screen. */
  id: string;
  /** Without an opacity of its own, which phones drop. */
  color: string;
  /** Opacity in the middle. */
  strength?: number;
  width: number;
  height?: number;
};

/** A patch of light that has no edge. */
export function SoftLight({ id, color, strength = 1, width, height = width }: Props) {
  return (
    <Svg width={width} height={height}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          {falloff.map(([place, share]) => (
            <Stop key={place} offset={place} stopColor={color} stopOpacity={strength * share} />
          ))}
        </RadialGradient>
      </Defs>
      <Ellipse cx={width / 2} cy={height / 2} rx={width / 2} ry={height / 2} fill={`url(#${id})`} />
    </Svg>
  );
}
