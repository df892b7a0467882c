import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { readingTypography, spacing } from '@/core/design/tokens';

/** What the assistant's screens have in common. */
export const assistantStyles = ({ home, danger }: Palette) =>
  StyleSheet.create({
    content: { paddingBottom: spacing.xxl },
    block: { gap: spacing.md, marginTop: spacing.lg, marginHorizontal: spacing.xl },
    chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    hero: { ...readingTypography.hero, color: home.ink },
    heading: { ...readingTypography.heading, color: home.ink },
    body: { ...readingTypography.body, color: home.ink },
    muted: { ...readingTypography.body, color: home.muted },
    caption: { ...readingTypography.caption, color: home.muted },
    error: { ...readingTypography.body, color: danger },
    centred: { textAlign: 'center' },
  });
