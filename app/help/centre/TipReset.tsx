import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { announce } from '@/platform/announce';
import { useGuide } from '../guide/guideStore';

const SHOWN = 'نکته‌ها دوباره در صفحه‌ها نشان داده می‌شوند.';

/** Brings the tips of all screens back. */
export function TipReset() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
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
