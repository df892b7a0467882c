/*
 * A single line that resets the seen tips in the guide store and then confirms it in place. The
 * confirmation is both shown and announced, since a changed text alone may pass unnoticed by a
 * screen reader.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { useGuide } from '@/guide/guideStore';
import { announce } from '@/platform/announce';

/**
 * Shared by the visible text and the announcement, so the two cannot drift apart.
 */
const SHOWN = 'نکته‌ها دوباره در صفحه‌ها نشان داده می‌شوند.';

/** Brings the tips of all screens back. */
export function TipReset() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Kept only while mounted: coming back later shows the offer again. Pressing twice just repeats
  // the reset.
  const [done, setDone] = useState(false);
  const reset = () => {
    useGuide.getState().resetTips();
    setDone(true);
    announce(SHOWN);
  };
  return (
    <Press label="نمایش دوبارهٔ نکته‌های صفحه‌ها" onPress={reset} style={styles.line}>
      <Icon name="cycle" size={18} color={colors.home.muted} />
      <AppText style={styles.text}>{done ? SHOWN : 'نمایش دوبارهٔ نکته‌های صفحه‌ها'}</AppText>
    </Press>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    line: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      marginTop: spacing.xl,
    },
    text: { ...readingTypography.caption, color: home.muted },
  });
