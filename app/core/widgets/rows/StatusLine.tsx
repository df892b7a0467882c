import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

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
