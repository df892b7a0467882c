/*
 * Puts content into a card, under a bold heading if there is a title.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';

type Props = {
  title?: string;
  children: ReactNode;
  /**
   * Handed to the card itself, so the measured frame takes in the heading as well as the children,
   * and its position is relative to the card's parent.
   */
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
