/*
 * Wraps its children in a bordered surface card, with rounder corners when it is the hero.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, spacing } from '@/core/tokens';

type Props = {
  children: ReactNode;
  /** Opens the report. */
  hero?: boolean;
};

export function ReportCard({ children, hero = false }: Props) {
  const styles = useThemedStyles(sheet);
  return <View style={[styles.card, hero && styles.hero]}>{children}</View>;
}

/**
 * `hero` overrides only the radius, so it must stay after `card` in the style array; padding,
 * border and gap are the same for both.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    hero: { borderRadius: radius.xl },
  });
