import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { Path, Svg } from '@/platform/drawing';
import { reportStyles } from '../kit/reportStyles';
import { useWidth } from '../kit/useWidth';
import { sparkPaths } from './chartPaths';

type Props = {
  label: string;
  icon: IconName;
  value: number;
  unit: string;
  detail: string;
  /** What the small line shows, oldest first. */
  values: number[];
  color: string;
  soft: string;
  onPress: () => void;
};

/** One measurement of the body at a glance; leads to its week. */
export function MetricTile(props: Props) {
  const { label, icon, value, unit, detail, values, color, soft, onPress } = props;
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={toUiDigits(`${label}: ${value} ${unit}، ${detail}`)}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={report.row}>
        <View style={[styles.bubble, { backgroundColor: soft }]}>
          <Icon name={icon} size={16} color={color} />
        </View>
        <AppText style={report.muted}>{label}</AppText>
      </View>
      <View style={styles.value}>
        <AppText weight="bold" style={report.big}>
          {value}
        </AppText>
        <AppText style={report.muted}>{unit}</AppText>
      </View>
      <AppText numberOfLines={1} style={report.tiny}>
        {detail}
      </AppText>
      <Sparkline values={values} color={color} soft={soft} />
    </Press>
  );
}

function Sparkline({ values, color, soft }: Pick<Props, 'values' | 'color' | 'soft'>) {
  const { width, onLayout } = useWidth();
  const { line, area } = sparkPaths(values, width);
  return (
    <View onLayout={onLayout} style={styles.spark}>
      {width > 0 && values.length > 1 && (
        <Svg width={width} height={styles.spark.height}>
          <Path d={area} fill={soft} />
          <Path d={line} stroke={color} strokeWidth={2} strokeLinejoin="round" fill="none" />
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ spark: { height: 36 } });

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    tile: {
      flexBasis: '45%',
      flexGrow: 1,
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    bubble: {
      width: 30,
      height: 30,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 15,
    },
    value: { flexDirection: 'row-reverse', alignItems: 'baseline', gap: spacing.xs },
  });
