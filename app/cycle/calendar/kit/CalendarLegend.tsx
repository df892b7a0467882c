/*
 * Explains the calendar's marks: a row for each kind with a sample day and its name, then two
 * notes in Persian. The samples take their circle and number styles from the dayMarks sheet that
 * the day cells use too, so a change there shows up here as well. The rows are fixed data, and a
 * row's `kind` is the key by which its style is found.
 */
import { meaningOf } from 'domain/life/meanings';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarLayout, calendarTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { dayWords } from '@/cycle/rules/dayWords';
import { dayMarks } from '../timeline/dayMarks';

/**
 * `as const` keeps each kind a literal, so that `marks[kind]` below is checked against the keys of
 * dayMarks. The labels serve as React keys as well, so no two rows may share one.
 */
const rows = [
  { label: meaningOf('ownCycle').bleeding.name, kind: 'period' },
  { label: dayWords.estimatedPeriod, kind: 'estimatedPeriod' },
  { label: dayWords.fertile, kind: 'fertile' },
  { label: dayWords.ovulation, kind: 'ovulation' },
] as const;

/** Every mark looks as it does on a day of the calendar. */
export function CalendarLegend() {
  const styles = useThemedStyles(sheet);
  const marks = useThemedStyles(dayMarks);
  return (
    <View>
      {rows.map(({ label, kind }) => (
        <View key={label} style={styles.row}>
          <View aria-hidden style={[styles.day, marks[kind].circle]}>
            <AppText allowFontScaling={false} style={[styles.number, marks[kind].number]}>
              12
            </AppText>
          </View>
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

/**
 * The sample day has the circle size and radius of a DayCell, and its number the same typography.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    day: {
      width: calendarLayout.circle,
      height: calendarLayout.circle,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    number: { ...calendarTypography.day, textAlign: 'center' },
    label: { ...calendarTypography.body, flex: 1, color: colors.ink },
    note: { ...calendarTypography.caption, marginTop: spacing.sm, color: colors.muted },
  });
