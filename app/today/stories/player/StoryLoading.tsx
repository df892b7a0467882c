import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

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
