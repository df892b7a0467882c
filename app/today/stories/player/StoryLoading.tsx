/*
 * Fills the page with a spinner and a centred label below it. It doesn't know what is being loaded
 * or when that ends: the caller shows it for as long as it waits, and chooses the words.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export function StoryLoading({ label }: { label: string }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={colors.home.ink} />
      <AppText style={styles.label}>{label}</AppText>
    </View>
  );
}

/**
 * The page takes its height from its parent through flex: 1.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.md,
      backgroundColor: colors.home.background,
    },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
  });
