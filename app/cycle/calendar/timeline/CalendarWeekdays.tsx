/*
 * Shows the names of the weekdays in one row, each with an equal share of the width and shrinking
 * to fit its line. The horizontal padding equals that of a month in CalendarMonthGrid, so the
 * names line up with the columns of days.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/**
 * Saturday comes first, and the reversed row puts it at the right, as in the weeks.
 */
const names = ['شنبه', 'یکشنبه', 'دوشنبه', 'سه‌شنبه', 'چهارشنبه', 'پنج‌شنبه', 'جمعه'];

export function CalendarWeekdays() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      {names.map((name) => (
        <AppText
          key={name}
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.2}
          style={styles.name}
        >
          {name}
        </AppText>
      ))}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.line,
    },
    name: { ...calendarTypography.weekday, flex: 1, textAlign: 'center', color: colors.muted },
  });
