import { StyleSheet, View } from 'react-native';
import type { Palette } from '../design/palettes';
import { useThemedStyles } from '../design/theme';
import { radius } from '../design/tokens';

type Props = { value: number; label?: string; color?: string };

/** `value` runs from 0 to 1; the bar fills from the right. */
export function Progress({ value, label, color }: Props) {
  const styles = useThemedStyles(sheet);
  const percent = Math.min(1, Math.max(0, value)) * 100;
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.track}
    >
      <View
        style={[
          styles.fill,
          { width: `${percent}%` },
          color !== undefined && { backgroundColor: color },
        ]}
      />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    track: {
      height: 3,
      flexDirection: 'row-reverse',
      overflow: 'hidden',
      borderRadius: radius.pill,
      backgroundColor: colors.track,
    },
    fill: { height: '100%', backgroundColor: colors.ink },
  });
