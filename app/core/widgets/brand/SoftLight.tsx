import { StyleSheet, View } from 'react-native';
import { Defs, Ellipse, RadialGradient, Stop, Svg } from '@/platform/drawing';

/** How the light falls off from the middle to the edge: place and share of its strength. */
const falloff = [
  [0, 1],
  [0.25, 0.86],
  [0.5, 0.5],
  [0.75, 0.14],
  [1, 0],
] as const;

/**
 * A phone keeps every drawing as a picture of its full size. This one is drawn small and stretched:
 * light has no edge that could suffer.
 */
const STRETCH = 4;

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
    <View style={[styles.frame, { width, height }]}>
      <View style={styles.stretched}>
        <Svg
          width={width / STRETCH}
          height={height / STRETCH}
          viewBox="0 0 2 2"
          preserveAspectRatio="none"
        >
          <Defs>
            <RadialGradient id={id} cx="50%" cy="50%" r="50%">
              {falloff.map(([place, share]) => (
                <Stop key={place} offset={place} stopColor={color} stopOpacity={strength * share} />
              ))}
            </RadialGradient>
          </Defs>
          <Ellipse cx={1} cy={1} rx={1} ry={1} fill={`url(#${id})`} />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  stretched: { transform: [{ scale: STRETCH }] },
});
