import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

/** How her last change ended. It stands below what scrolls, so that she sees it wherever she is. */
export function StatusLine({ text }: { text: string | undefined }) {
  const styles = useThemedStyles(sheet);
  return (
    <View aria-live="polite">{text ? <AppText style={styles.text}>{text}</AppText> : null}</View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    text: {
      ...readingTypography.caption,
      marginVertical: spacing.md,
      marginHorizontal: spacing.xl,
      padding: spacing.sm,
      borderRadius: radius.sm,
      textAlign: 'center',
      color: colors.home.ink,
      backgroundColor: colors.home.lilacSoft,
    },
  });
