/*
 * Shows a small muted note, by default the one saying that forecasts are estimates and no means of
 * preventing pregnancy.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '../AppText';

type Props = { children?: ReactNode; centred?: boolean };

/**
 * The default steps in for undefined alone; a caller that passes null gets a notice without words.
 */
export function JournalNotice({
  children = 'پیش‌بینی‌ها تخمینی‌اند و ابزار جلوگیری از بارداری نیستند.',
  centred,
}: Props) {
  const styles = useThemedStyles(sheet);
  return <AppText style={[styles.notice, centred && styles.centred]}>{children}</AppText>;
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    notice: {
      ...readingTypography.caption,
      marginHorizontal: spacing.xl,
      marginVertical: spacing.lg,
      color: colors.home.muted,
    },
    centred: { textAlign: 'center' },
  });
