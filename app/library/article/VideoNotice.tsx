/*
 * Tells her, in place of a player, that the video itself is not included; it has no state and
 * nothing to press.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';

export function VideoNotice() {
  // The icon takes its colour as a prop and not from the style sheet, so the palette is read here
  // as well.
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.box}>
      <Icon name="video" size={28} color={colors.home.muted} />
      <View style={styles.texts}>
        <AppText weight="semibold" style={styles.title}>
          پیش‌نمایش ویدیو
        </AppText>
        <AppText style={styles.detail}>فایل ویدیو در نسخهٔ نمایشی قرار نگرفته است.</AppText>
      </View>
    </View>
  );
}

/**
 * The texts take the width that the icon and the gap leave, so a long line wraps beside the icon
 * and does not run out of the box.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: colors.home.sageSoft,
    },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    detail: { ...readingTypography.caption, color: colors.home.muted },
  });
