import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useTheme } from '@/core/theme';
import { dialPoint } from './cycleDial';

export const BEAD_HEIGHT = 14;
const CIRCUMFERENCE = 2 * Math.PI * 96;
const TICK_RADIUS = 78;

type Props = {
  size: number;
  length: number;
  /** One colour a day. */
  beads: string[];
  /** Beads beyond this count still wait for their colour. */
  revealed: number;
  isDimmed: (index: number) => boolean;
  /** Index of the ovulation day, -1 without one. */
  ovulation: number;
  /** Today's place, when it is on the ring and to be marked. */
  today: number | undefined;
  busy: boolean;
};

/** The still part of the dial: one bead a day, small ticks inside, today and ovulation marked. */
export function RingBeads({
  size,
  length,
  beads,
  revealed,
  isDimmed,
  ovulation,
  today,
  busy,
}: Props) {
  const { cycleRing, home } = useTheme().colors;
  const step = 360 / length;
  const slot = CIRCUMFERENCE / length;
  const width = slot - Math.min(4.5, slot * 0.24);
  const turn = (index: number) => `rotate(${index * step} 120 120)`;
  return (
    <Svg width={size} height={size} viewBox="0 0 240 240" pointerEvents="none" aria-hidden>
      {beads.map((color, index) => (
        <Rect
          // biome-ignore lint/suspicious/noArrayIndexKey: a bead is its place on the ring
          key={index}
          x={120 - width / 2}
          y={17}
          width={width}
          height={BEAD_HEIGHT}
          rx={Math.min(4, width / 2)}
          fill={busy || index >= revealed ? cycleRing.track : color}
          opacity={isDimmed(index) ? 0.22 : 1}
          transform={turn(index)}
        />
      ))}
      {beads.map((_, index) => {
        if (index === ovulation) return null;
        const { x, y } = dialPoint(index * step, TICK_RADIUS);
        const week = index % 7 === 0;
        return (
          <Circle
            // biome-ignore lint/suspicious/noArrayIndexKey: a tick is its place on the ring
            key={index}
            cx={x}
            cy={y}
            r={week ? 1.5 : 0.9}
            fill={cycleRing.tick}
            opacity={week ? 0.7 : 0.4}
          />
        );
      })}
      {ovulation >= 0 && !busy && revealed > ovulation && (
        <OvulationMark angle={ovulation * step} color={cycleRing.ovulation} />
      )}
      {today !== undefined && !busy && (
        <Path d="M 116 5 L 124 5 L 120 11.5 Z" fill={home.ink} transform={turn(today - 1)} />
      )}
    </Svg>
  );
}

function OvulationMark({ angle, color }: { angle: number; color: string }) {
  const { x, y } = dialPoint(angle, TICK_RADIUS);
  return (
    <G transform={`rotate(45 ${x} ${y})`}>
      <Rect x={x - 2.8} y={y - 2.8} width={5.6} height={5.6} rx={1} fill={color} />
    </G>
  );
}
