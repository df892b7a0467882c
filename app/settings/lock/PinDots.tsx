/*
 * Shows how much of a PIN is typed as a row of dots, and never which digits. It gets a count
 * instead of the PIN itself.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { pinLength } from './pin';

/**
 * With `entered` 2, the dots at index 0 and 1 are filled and the rest stay hollow. `invalid`
 * recolours just the filled ones, so it shows nothing once the entry is empty.
 */
export function PinDots({ entered, invalid }: { entered: number; invalid: boolean }) {
  const styles = useThemedStyles(sheet);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`${entered} رقم از ${pinLength} رقم وارد شده`}
      aria-valuemin={0}
      aria-valuemax={pinLength}
      aria-valuenow={entered}
      style={styles.row}
    >
      {Array.from({ length: pinLength }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          style={[
            styles.dot,
            index < entered && styles.filled,
            index < entered && invalid && styles.invalid,
          ]}
        />
      ))}
    </View>
  );
}

/**
 * `invalid` comes after `filled` in the dot's style list, and so its colours win.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'center', gap: spacing.lg },
    dot: {
      width: 16,
      height: 16,
      borderWidth: 1.5,
      borderColor: colors.home.muted,
      borderRadius: radius.pill,
    },
    filled: { borderColor: colors.home.ink, backgroundColor: colors.home.ink },
    invalid: { borderColor: colors.danger, backgroundColor: colors.danger },
  });
