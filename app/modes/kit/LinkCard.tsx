/*
 * Puts a muted text above whatever children it is given, in one card. It adds nothing between the
 * children, so they bring their own spacing and rules.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Card } from '@/core/Card';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';

/** A few words and the links that belong to them. */
export function LinkCard({ text, children }: { text: string; children: ReactNode }) {
  const styles = useThemedStyles(sheet);
  return (
    <Card style={styles.card}>
      <AppText style={styles.text}>{text}</AppText>
      {children}
    </Card>
  );
}

/**
 * No gap here: a gap would push rows apart that are already set off by their own padding and
 * rules.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { gap: 0, paddingBottom: spacing.xs },
    text: { ...homeTypography.caption, color: colors.home.muted },
  });
