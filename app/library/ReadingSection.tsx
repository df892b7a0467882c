/*
 * Draws the title above a group of reading content, marked as a heading so that screen readers can
 * move to it, with space above to part it from what came before.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

export function ReadingSection({ title }: { title: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <AppText role="heading" weight="bold" style={styles.title}>
      {title}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.heading, marginTop: spacing.lg, color: colors.home.ink },
  });
