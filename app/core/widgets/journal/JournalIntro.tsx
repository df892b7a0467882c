/*
 * Heads a page with a bold title marked as a heading and, where there is one, a muted subtitle
 * under it.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '../AppText';

export function JournalIntro({ title, subtitle }: { title: string; subtitle?: string }) {
  const styles = useThemedStyles(sheet);
  // The subtitle is chosen with a ternary because a plain "and" would leave an empty string bare
  // inside the View, which React Native rejects.
  return (
    <View style={styles.block}>
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.xs, paddingHorizontal: spacing.xl, paddingTop: spacing.xl },
    title: { ...readingTypography.title, color: colors.home.ink },
    subtitle: { ...readingTypography.body, color: colors.home.muted },
  });
