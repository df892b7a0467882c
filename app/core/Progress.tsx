/*
 * Draws a thin bar whose filled share follows a fraction, and reports the same share to screen
 * readers as a whole number from 0 to 100.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { radius } from './tokens';

/** `value` runs from 0 to 1; the bar fills from the right. */
export function Progress({ value }: { value: number }) {
  const styles = useThemedStyles(sheet);
  // Clamped before scaling, so 1.3 fills the bar and -0.2 empties it. A value of 0.625 gives a
  // width of 62.5% and is announced as 63.
  const percent = Math.min(1, Math.max(0, value)) * 100;
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.track}
    >
      <View style={[styles.fill, { width: `${percent}%` }]} />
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
