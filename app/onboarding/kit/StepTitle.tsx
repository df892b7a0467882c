/*
 * Shows the question of a page as a heading, with an optional subtitle, and reads the question out
 * when it first appears and again when its text changes.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { announce } from '@/platform/announce';

type Props = { title: string; subtitle?: string; centered?: boolean };

/**
 * Only the title triggers the announcement: a new subtitle alone stays silent, and so does a
 * following page with the same title while this stays mounted.
 */
export function StepTitle({ title, subtitle, centered }: Props) {
  const styles = useThemedStyles(sheet);
  // One page follows another on the same screen, which nobody hears who can't see it.
  useEffect(() => announce(title), [title]);
  return (
    <View style={styles.block}>
      <AppText role="heading" weight="bold" style={[styles.title, centered && styles.centered]}>
        {title}
      </AppText>
      {subtitle ? (
        <AppText style={[styles.subtitle, centered && styles.centered]}>{subtitle}</AppText>
      ) : null}
    </View>
  );
}

/**
 * The space between the texts is a gap, so a title without a subtitle leaves no empty room below
 * it.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { paddingTop: spacing.xl, paddingHorizontal: spacing.xl, gap: spacing.sm },
    title: { ...readingTypography.title, color: colors.home.ink },
    subtitle: { ...readingTypography.body, color: colors.home.muted },
    centered: { textAlign: 'center' },
  });
