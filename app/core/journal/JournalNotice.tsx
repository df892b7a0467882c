import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../AppText';
import type { Palette } from '../palettes';
import { useThemedStyles } from '../theme';
import { readingTypography, spacing } from '../tokens';

type Props = { children?: ReactNode; centred?: boolean };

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
