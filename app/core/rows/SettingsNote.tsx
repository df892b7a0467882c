import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

export function SettingsNote({ children }: { children: string }) {
  const styles = useThemedStyles(sheet);
  return <AppText style={styles.note}>{children}</AppText>;
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    note: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      color: colors.home.muted,
    },
  });
