/*
 * Turns a `variant` into the colours and outline that `BaseButton` draws; label, press handler,
 * `busy` and `icon` pass through untouched. Size, padding and the pressed and off looks are the
 * same for the four variants.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { BaseButton, type ButtonProps } from './BaseButton';

type Props = ButtonProps & { variant?: 'primary' | 'secondary' | 'outline' | 'ghost' };

/** On the pages around signing in. */
export function Button({ variant = 'primary', ...button }: Props) {
  const { home, brand, onBrand } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  // Two ink colours serve four variants: `primary` has a filling of its own accent and takes
  // `accentInk`, the other three share `home.ink`.
  const primary = variant === 'primary';
  return (
    <BaseButton
      {...button}
      ink={primary ? home.accentInk : home.ink}
      spinner={primary ? onBrand : brand}
      style={[styles.button, styles[variant]]}
      pressedStyle={styles.pressed}
      offStyle={styles.off}
      labelStyle={styles.label}
    />
  );
}

/**
 * `styles[variant]` looks its entry up by name, so each variant needs a key here, even `ghost`,
 * which adds nothing.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 56,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
    },
    primary: { backgroundColor: colors.home.accent },
    secondary: { backgroundColor: colors.home.lilacSoft },
    outline: { borderWidth: 1, borderColor: colors.line },
    ghost: {},
    pressed: { opacity: 0.78, transform: [{ scale: 0.99 }] },
    off: { opacity: 0.48 },
    label: { fontSize: 17 },
  });
