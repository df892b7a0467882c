/*
 * Gives `BaseButton` one fixed look, a filled pill in the accent colour, and passes the caller's
 * props on unchanged.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { BaseButton, type ButtonProps } from './BaseButton';

/** Among articles. */
export function ReadingButton(button: ButtonProps) {
  // No `spinner` is named, so `BaseButton` falls back to `ink` and the spinner has the label's
  // colour while `busy`.
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <BaseButton
      {...button}
      ink={home.accentInk}
      style={styles.button}
      offStyle={styles.off}
      labelStyle={styles.label}
    />
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 48,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.sm,
      borderRadius: radius.pill,
      backgroundColor: home.accent,
    },
    off: { opacity: 0.7 },
    label: readingTypography.body,
  });
