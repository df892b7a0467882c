/*
 * Puts its children in a bordered, rounded box with the margins of a page section. `tone` picks
 * the background.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';

/**
 * Each `tone` names a style in the sheet below, so a new one needs an entry there too.
 */
type Props = { children: ReactNode; tone?: 'plain' | 'sage' | 'lilac'; compact?: boolean };

/** `compact` lets rows with an inset of their own reach the card's edges. */
export function JournalCard({ children, tone = 'plain', compact = false }: Props) {
  const styles = useThemedStyles(sheet);
  return <View style={[styles.card, styles[tone], compact && styles.compact]}>{children}</View>;
}

/**
 * `compact` narrows the padding at the sides to `spacing.xs`; above and below, the `spacing.lg` of
 * `card` stays.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
    },
    plain: { backgroundColor: colors.home.surface },
    sage: { backgroundColor: colors.home.sageSoft },
    lilac: { backgroundColor: colors.home.lilacSoft },
    compact: { paddingHorizontal: spacing.xs },
  });
