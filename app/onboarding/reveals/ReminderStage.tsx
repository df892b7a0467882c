import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, shadow, spacing } from '@/core/design/tokens';
import { AppText, evenLines } from '@/core/widgets/AppText';
import { BrandIcon } from '@/core/widgets/brand/BrandIcon';
import { Icon } from '@/core/widgets/icons';

/** A desk calendar with the date, and the notification that would come. */
export function ReminderStage({ title, date }: { title: string; date?: string }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.stage}>
      <View style={styles.oval} />
      <View style={styles.card}>
        <View style={styles.bar} />
        <AppText style={styles.caption}>{title}</AppText>
        {date ? (
          <AppText weight="bold" style={styles.date}>
            {date}
          </AppText>
        ) : (
          <Icon name="bell" size={48} color={colors.home.accent} />
        )}
        <AppText style={styles.caption}>{date ? 'بر اساس ثبت‌های تو' : 'هنوز بدون تاریخ'}</AppText>
      </View>
      <View style={styles.bell}>
        <Icon name="bell" variant="filled" size={30} color={colors.home.accentInk} />
      </View>
      <View
        accessible
        role="img"
        aria-label="نمونهٔ اعلان کلوا؛ اطلاعات تازه‌ای برای مرور داری"
        style={styles.notification}
      >
        <View style={styles.head}>
          <BrandIcon size={24} />
          <AppText weight="bold" style={styles.app}>
            کلوا
          </AppText>
          <AppText style={styles.caption}>نمونهٔ اعلان</AppText>
        </View>
        <AppText weight="medium" style={styles.app}>
          وقت یک نگاه به حال امروزت
        </AppText>
        <AppText style={styles.small}>اطلاعات تازه‌ای برای مرور داری.</AppText>
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    stage: {
      minHeight: 320,
      width: '100%',
      maxWidth: 380,
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    oval: {
      position: 'absolute',
      top: 8,
      width: '90%',
      height: 260,
      borderRadius: 130,
      backgroundColor: colors.home.accentSoft,
    },
    card: {
      width: '66%',
      minHeight: 200,
      marginTop: 20,
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.xl,
      backgroundColor: colors.home.surface,
    },
    bar: {
      width: '65%',
      height: 6,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    caption: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
    date: {
      ...readingTypography.title,
      ...evenLines,
      textAlign: 'center',
      color: colors.home.ink,
    },
    bell: {
      position: 'absolute',
      top: 4,
      right: '8%',
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.lg,
      backgroundColor: colors.home.accent,
      transform: [{ rotate: '10deg' }],
    },
    notification: {
      width: '94%',
      marginTop: -spacing.md,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
      ...shadow.card,
    },
    head: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    app: { ...readingTypography.card, color: colors.home.ink },
    small: { ...readingTypography.caption, color: colors.home.muted },
  });
