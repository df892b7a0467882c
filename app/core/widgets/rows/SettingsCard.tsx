/*
 * Frames its children as a bordered card on the surface colour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';

export function SettingsCard({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(sheet);
  return <View style={styles.card}>{children}</View>;
}

/**
 * The padding is at the sides alone, so the rows' own heights fill the card and their dividing
 * lines stop short of its border.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
  });
