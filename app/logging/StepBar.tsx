import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';

const steps = [1, 2, 3, 4];

/** How many of the four steps are reached, from the right; the words beside it say the same. */
export function StepBar({ reached }: { reached: number }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.bar}>
      {steps.map((step) => (
        <View key={step} style={[styles.step, step <= reached && styles.reached]} />
      ))}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row-reverse',
      gap: spacing.sm,
      marginTop: spacing.lg,
      marginHorizontal: spacing.xl,
    },
    step: { flex: 1, height: 4, borderRadius: radius.pill, backgroundColor: home.line },
    reached: { backgroundColor: home.accent },
  });
