/*
 * Dresses `BaseButton` in a filled look or, with `secondary`, an outlined one on the surface
 * colour. The caller's other props pass through, and the theme supplies the colours.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { BaseButton, type ButtonProps } from './BaseButton';

/** The one to take, unless the page has a look of its own. */
export function JournalButton({
  secondary = false,
  ...button
}: ButtonProps & { secondary?: boolean }) {
  // The spinner takes `home.ink` in both kinds, unlike the label, whose colour follows
  // `secondary`.
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <BaseButton
      {...button}
      ink={secondary ? home.ink : home.accentInk}
      spinner={home.ink}
      style={[styles.button, secondary && styles.secondary]}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
      labelStyle={styles.label}
    />
  );
}

/**
 * `secondary` is laid over `button` and must come after it in the style array, or the accent
 * filling would win. `dimmed` serves for pressed and for off alike.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 52,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: home.accent,
    },
    secondary: { borderWidth: 1, borderColor: home.line, backgroundColor: home.surface },
    dimmed: { opacity: 0.5 },
    label: readingTypography.body,
  });
