import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Circle, G, Line, Path, Rect, Svg } from '@/platform/drawing';
import { useWidth } from '../kit/useWidth';
import { WipeIn } from '../kit/WipeIn';
import { chartScale, linePath, type Values } from './chartPaths';

const Y_LABELS_WIDTH = 30;

type Series = {
  id: string;
  values: Values;
  color: string;
  dots?: boolean;
  /** Still seen where the next one runs over it. */
  wide?: boolean;
};
/** Shades the positions from one to the other. */
export type Band = { from: number; to: number; color: string };

type Props = {
  /** What the screen reader says in place of the drawing. */
  label: string;
  series: Series[];
  /** Positions on the time axis, the first at the right. */
  count: number;
  min: number;
  max: number;
  height?: number;
  bands?: Band[];
  /** The position of today. */
  marker?: number;
  yLabels?: string[];
  xLabels?: string[];
};

export function LineChart({ height = 140, yLabels, xLabels, label, ...chart }: Props) {
  const styles = useThemedStyles(sheet);
  const { width, onLayout } = useWidth();
  return (
    <View accessible role="img" aria-label={label}>
      <View style={styles.row}>
        <View onLayout={onLayout} style={[styles.plot, { height }]}>
          {width > 0 && (
            <WipeIn width={width}>
              <Plot {...chart} size={{ width, height }} />
            </WipeIn>
          )}
        </View>
        {yLabels && (
          <View style={[styles.yLabels, { height }]}>
            <Labels texts={yLabels} />
          </View>
        )}
      </View>
      {xLabels && (
        <View style={[styles.xLabels, yLabels && styles.besideYLabels]}>
          <Labels texts={xLabels} />
        </View>
      )}
    </View>
  );
}

type PlotProps = Omit<Props, 'label'> & { size: { width: number; height: number } };

function Plot({ series, count, min, max, bands = [], marker, size }: PlotProps) {
  const { home } = useTheme().colors;
  const { width, height } = size;
  const scale = chartScale(size, count, min, max);
  return (
    <Svg width={width} height={height}>
      {bands.map(({ from, to, color }) => (
        <Rect
          key={`${from}-${to}-${color}`}
          x={scale.x(to + 0.5)}
          y={0}
          width={Math.max(0, scale.x(from - 0.5) - scale.x(to + 0.5))}
          height={height}
          fill={color}
        />
      ))}
      {[6, height / 2, height - 6].map((y) => (
        <Line key={y} x1={0} x2={width} y1={y} y2={y} stroke={home.line} strokeWidth={1} />
      ))}
      {marker !== undefined && (
        <Line
          x1={scale.x(marker)}
          x2={scale.x(marker)}
          y1={0}
          y2={height}
          stroke={home.ink}
          strokeWidth={1.2}
          strokeDasharray="3 3"
        />
      )}
      {series.map(({ id, values, color, wide }) => (
        <Path
          key={id}
          d={linePath(values, scale)}
          stroke={color}
          strokeWidth={wide ? 7 : 2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      ))}
      {series
        .filter(({ dots }) => dots)
        .map(({ id, values, color }) => (
          <G key={id} fill={home.surface} stroke={color} strokeWidth={2}>
            {values.map(
              (value, index) =>
                value !== null && (
                  // biome-ignore lint/suspicious/noArrayIndexKey: a position is what a dot is.
                  <Circle key={index} cx={scale.x(index)} cy={scale.y(value)} r={3.5} />
                ),
            )}
          </G>
        ))}
    </Svg>
  );
}

function Labels({ texts }: { texts: string[] }) {
  const styles = useThemedStyles(sheet);
  return texts.map((text, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two marks of an axis may read the same.
    <AppText key={index} style={styles.label}>
      {text}
    </AppText>
  ));
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', gap: spacing.sm },
    plot: { flex: 1 },
    yLabels: { justifyContent: 'space-between' },
    xLabels: {
      flexDirection: 'row-reverse',
      justifyContent: 'space-between',
      marginTop: spacing.xs,
    },
    besideYLabels: { marginLeft: Y_LABELS_WIDTH },
    label: { fontSize: 10, lineHeight: 14, color: home.muted },
  });
