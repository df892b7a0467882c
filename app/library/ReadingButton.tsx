/*
 * Draws the filled, pill-shaped button with one centred line of text. The theme gives its colours,
 * and the caller's `label` is both the visible text and the spoken name.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

/**
 * `disabled` both blocks the press and is announced through `aria-disabled`; left out, the button
 * is active.
 */
type Props = { label: string; onPress: () => void; disabled?: boolean };

export function ReadingButton({ label, onPress, disabled = false }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, (disabled || pressed) && styles.dimmed]}
    >
      <AppText weight="semibold" style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * Disabled and pressed share `dimmed`, so a disabled button looks the same while it is touched.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.sm,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    dimmed: { opacity: 0.7 },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.accentInk },
  });
