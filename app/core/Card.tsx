/*
 * Frames its children as a slightly raised panel, which is a plain View without onPress and a
 * button with it. The caller's style follows the card's own and wins over it; the pressed look
 * comes after both.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { radius, shadow, spacing } from './tokens';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle>; onPress?: () => void };

export function Card({ children, style, onPress }: Props) {
  const styles = useThemedStyles(sheet);
  if (!onPress) return <View style={[styles.card, style]}>{children}</View>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

/**
 * The shadow opacity and elevation must stay below the spread to override what the token sets.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      ...shadow.card,
      shadowOpacity: 0.05,
      elevation: 1,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    pressed: { opacity: 0.78, transform: [{ scale: 0.99 }] },
  });
