import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { readingTypography, spacing } from '@/core/design/tokens';

/** What the companion's pages are written in. */
export const partnerStyles = ({ home }: Palette) =>
  StyleSheet.create({
    column: { gap: spacing.md },
    heading: { ...readingTypography.heading, color: home.ink },
    body: { ...readingTypography.body, color: home.ink },
    caption: { ...readingTypography.caption, color: home.muted },
    page: { paddingBottom: spacing.xxl },
  });
