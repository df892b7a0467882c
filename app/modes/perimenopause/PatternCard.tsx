import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/icons';
import { countOf, type SignalDay, signals } from '@/diary/perimenopauseSignals';

/** Each signal in a row of days, the oldest one at the right. */
export function PatternCard({ days, failed }: { days: SignalDay[]; failed: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [oldest] = days;
  return (
    <Card style={styles.card}>
      <View aria-hidden style={styles.row}>
        <View style={styles.label} />
        <View style={styles.ends}>
          <AppText style={styles.text}>{oldest && formatDateKey(oldest.day)}</AppText>
          <AppText weight="semibold" style={[styles.text, styles.today]}>
            امروز
          </AppText>
        </View>
      </View>
      {signals.map(({ key, label, icon, tint }) => {
        const { icon: strong, chip: soft } = colors.log[tint];
        const count = toUiDigits(countOf(days, key));
        return (
          <View
            key={key}
            accessible
            role="img"
            aria-label={`${label}: ${count} روز از ${toUiDigits(days.length)} روز`}
            style={styles.row}
          >
            <View style={styles.label}>
              <Icon name={icon} size={16} color={strong} />
              <AppText
                numberOfLines={1}
                maxFontSizeMultiplier={1.3}
                style={[styles.text, styles.name]}
              >
                {label}
              </AppText>
            </View>
            {days.map((day) => (
              <View
                key={day.day}
                style={[styles.day, { backgroundColor: day[key] ? strong : soft }]}
              />
            ))}
          </View>
        );
      })}
      <AppText style={[styles.text, styles.note]}>
        {failed ? 'دریافت ثبت‌ها انجام نشد.' : 'خانه‌های رنگی روزهایی‌اند که آن مورد را ثبت کرده‌ای.'}
      </AppText>
    </Card>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: 3 },
    label: { width: 84, flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    name: { flexShrink: 1, color: colors.home.ink },
    ends: { flex: 1, flexDirection: 'row-reverse', justifyContent: 'space-between' },
    text: { ...homeTypography.tiny, color: colors.home.muted },
    today: { color: colors.home.ink },
    day: { flex: 1, aspectRatio: 1, borderRadius: 5 },
    note: {
      marginTop: spacing.xs,
      paddingTop: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
    },
  });
