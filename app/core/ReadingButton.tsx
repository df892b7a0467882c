/*
 * Draws a pill-shaped, accent-coloured button with a single text, which serves both as the visible
 * title and as the label given to Press. Press also receives the disabled flag and the dimmed
 * style that goes with it.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = { label: string; onPress: () => void; disabled?: boolean };

export function ReadingButton({ label, onPress, disabled = false }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      offStyle={styles.off}
    >
      <AppText weight="semibold" style={styles.label}>
        {label}
      </AppText>
    </Press>
  );
}

/**
 * The height is a minimum, so a label that wraps or is enlarged makes the button taller instead of
 * being cut off.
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
    off: { opacity: 0.7 },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.accentInk },
  });
