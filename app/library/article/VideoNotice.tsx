import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

export function VideoNotice() {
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
