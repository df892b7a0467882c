import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = {
  title?: string;
  children: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export function LoggerCard({ title, children, onLayout }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View onLayout={onLayout} style={styles.card}>
      {title && (
        <AppText role="heading" weight="bold" style={styles.title}>
          {title}
        </AppText>
      )}
      {children}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    title: { ...readingTypography.heading, color: colors.home.ink },
  });
