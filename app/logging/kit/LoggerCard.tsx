import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Card } from '@/core/Card';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography } from '@/core/tokens';

type Props = {
  title?: string;
  children: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export function LoggerCard({ title, children, onLayout }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Card onLayout={onLayout}>
      {title && (
        <AppText role="heading" weight="bold" style={styles.title}>
          {title}
        </AppText>
      )}
      {children}
    </Card>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({ title: { ...readingTypography.heading, color: colors.home.ink } });
