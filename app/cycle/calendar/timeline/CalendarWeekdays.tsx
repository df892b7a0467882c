import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, spacing } from '@/core/tokens';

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
