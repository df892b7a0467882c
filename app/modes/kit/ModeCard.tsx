/*
 * Frames its children as a card in the home colours, with a border, padding and an even gap
 * between them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, spacing } from '@/core/tokens';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle> };

export function ModeCard({ children, style }: Props) {
  const styles = useThemedStyles(sheet);
  // The caller's style comes second, so it wins where both set the same property.
  return <View style={[styles.card, style]}>{children}</View>;
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
  });
