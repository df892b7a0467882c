import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, radius, spacing } from '@/core/tokens';

const rows = [
  { label: 'پریود ثبت‌شده', swatch: 'period' },
  { label: 'پریود تخمینی', swatch: 'estimated' },
  { label: 'بازهٔ باروری تخمینی', swatch: 'fertile' },
  { label: 'تخمک‌گذاری تخمینی', swatch: 'ovulation' },
] as const;

export function CalendarLegend() {
  const styles = useThemedStyles(sheet);
  return (
    <View>
      {rows.map(({ label, swatch }) => (
        <View key={label} style={styles.row}>
          <View style={[styles.swatch, styles[swatch]]} />
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
      <AppText style={styles.note}>
        عدد کوچک بالای هر تاریخ، روز چرخه است. ابر بنفش پُر یعنی PMS ثبت‌شده و ابر توخالی یعنی PMS
        تخمینی.
      </AppText>
      <AppText style={styles.note}>
        تاریخ‌های آینده تخمینی‌اند و برای جلوگیری از بارداری کاربرد ندارند.
      </AppText>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    swatch: { width: 28, height: 28, borderRadius: radius.pill },
    period: { backgroundColor: colors.brand },
    estimated: { borderWidth: 2, borderStyle: 'dotted', borderColor: colors.brand },
    fertile: { borderWidth: 1, borderColor: colors.tealDeep, backgroundColor: colors.tealSoft },
    ovulation: { borderWidth: 2, borderStyle: 'dotted', borderColor: colors.tealDeep },
    label: { ...calendarTypography.body, flex: 1, color: colors.ink },
    note: { ...calendarTypography.caption, marginTop: spacing.sm, color: colors.muted },
  });
