/*
 * Draws a titled button in one of four looks on top of Press. Press is handed the title as its
 * label separately from the content, so the label stays when the spinner takes the place of the
 * visible text.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { Press } from './Press';
import type { Palette } from './palettes';
import { useTheme, useThemedStyles } from './theme';
import { radius, spacing } from './tokens';

type ButtonVariant = 'primary' | 'secondary' | 'outline' | 'ghost';

type Props = {
  title: string;
  onPress: () => void;
  variant?: ButtonVariant;
  disabled?: boolean;
  /**
   * Goes to Press as busy and swaps both icon and title for the spinner, whereas disabled leaves
   * the content as it is.
   */
  loading?: boolean;
  icon?: ReactNode;
};

export function Button({
  title,
  onPress,
  variant = 'primary',
  disabled = false,
  loading = false,
  icon,
}: Props) {
  // The spinner takes its colour as a prop, not from a style, so the palette is needed here beside
  // the sheet.
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={title}
      disabled={disabled}
      busy={loading}
      onPress={onPress}
      style={[styles.button, styles[variant]]}
      pressedStyle={styles.pressed}
      offStyle={styles.off}
    >
      {loading ? (
        <ActivityIndicator color={variant === 'primary' ? colors.onBrand : colors.brand} />
      ) : (
        <>
          {icon}
          <AppText
            weight="semibold"
            style={[styles.title, variant === 'primary' && styles.onAccent]}
          >
            {title}
          </AppText>
        </>
      )}
    </Press>
  );
}

/**
 * The variant names double as keys in this sheet, because the button looks up styles[variant]. A
 * new variant needs its own entry, even an empty one like ghost.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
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
    title: { flexShrink: 1, fontSize: 17, textAlign: 'center', color: colors.home.ink },
    onAccent: { color: colors.home.accentInk },
  });
