import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { readingTypography, spacing } from '@/core/design/tokens';

/** What the pages with lists of articles have in common. */
export const listStyles = (colors: Palette) =>
  StyleSheet.create({
    page: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      paddingTop: spacing.lg,
      paddingHorizontal: spacing.xl,
      paddingBottom: spacing.xxl,
    },
    title: { ...readingTypography.hero, color: colors.home.ink },
    detail: { ...readingTypography.body, color: colors.home.muted },
    controls: { gap: spacing.md, marginTop: spacing.lg, marginBottom: spacing.sm },
    filters: { marginVertical: spacing.md },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
