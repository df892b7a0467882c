import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';

/** Stands in for the day views of the other goals while they are being made. */
export function ModeToday({ insights }: { insights?: ReactElement }) {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <View style={styles.card}>
        <AppText weight="bold" style={styles.title}>
          این صفحه برای هدف تو در حال آماده‌شدن است
        </AppText>
        <AppText style={styles.text}>
          پاسخ‌ها و تاریخ‌هایت ذخیره شده‌اند و چیزی از دست نمی‌رود. تا آن وقت، تقویم و خواندنی‌ها در
          دسترس‌اند.
        </AppText>
      </View>
      {insights}
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      padding: spacing.xl,
      borderRadius: radius.xl,
      backgroundColor: colors.home.lilacSoft,
    },
    title: { ...homeTypography.heading, color: colors.home.ink },
    text: { ...homeTypography.body, color: colors.home.ink },
  });
