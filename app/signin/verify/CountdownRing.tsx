/*
 * Draws the time left as an arc over a pale full circle, from the two numbers it is given; it
 * keeps no clock of its own.
 */
import { useTheme } from '@/core/design/theme';
import { Circle, Svg } from '@/platform/drawing';

const RADIUS = 8;
/**
 * One dash as long as the whole circle, pushed back by the share already gone: at wait 15 of
 * longest 60 the offset is 0.75 of LENGTH, so a quarter stays visible.
 */
const LENGTH = 2 * Math.PI * RADIUS;

type Props = { wait: number; longest: number };

/** Full when a countdown starts, gone when it ends. */
export function CountdownRing({ wait, longest }: Props) {
  const { colors } = useTheme();
  const ring = { cx: 10, cy: 10, r: RADIUS, fill: 'none', strokeWidth: 2 };
  return (
    <Svg width={20} height={20} aria-hidden>
      <Circle {...ring} stroke={colors.home.line} />
      <Circle
        {...ring}
        stroke={colors.home.accent}
        strokeLinecap="round"
        strokeDasharray={LENGTH}
        strokeDashoffset={LENGTH * (1 - wait / Math.max(1, longest))}
        transform="rotate(-90 10 10)"
      />
    </Svg>
  );
}
