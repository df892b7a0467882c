import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { homeTypography, spacing } from '@/core/design/tokens';

/** What every part of a report is written in. */
export const reportStyles = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    between: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    free: { flex: 1 },
    body: { ...homeTypography.body, color: home.ink },
    muted: { ...homeTypography.caption, color: home.muted },
    tiny: { ...homeTypography.tiny, color: home.muted },
    big: { fontSize: 24, lineHeight: 34, color: home.ink },
  });
