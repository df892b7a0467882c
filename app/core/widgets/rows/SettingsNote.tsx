/*
 * Sets a short text in small muted letters.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export function SettingsNote({ children }: { children: string }) {
  const styles = useThemedStyles(sheet);
  return <AppText style={styles.note}>{children}</AppText>;
}

/**
 * The side margin is the same spacing.xl that SettingsCard has, so note and card line up at their
 * outer edges.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    note: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      color: colors.home.muted,
    },
  });
