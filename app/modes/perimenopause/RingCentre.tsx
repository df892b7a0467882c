import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Icon } from '@/core/widgets/icons';
import { Pill } from '@/core/widgets/Pill';
import { countOf, type SignalDay } from '@/diary/perimenopauseSignals';

/** The last week in numbers. */
export function WeekCounts({ week }: { week: SignalDay[] }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const inDays = (signal: 'sweat' | 'sleep') => `${toUiDigits(countOf(week, signal))} روز`;
  return (
    <>
      <AppText style={styles.text}>هفت روز اخیر</AppText>
      <View style={styles.count}>
        <AppText weight="bold" style={styles.number}>
          {countOf(week, 'heat')}
        </AppText>
        <AppText weight="bold" style={styles.label}>
          روز گرگرفتگی
        </AppText>
      </View>
      <AppText style={styles.text}>
        {`عرق شبانه: ${inDays('sweat')} · بی‌خوابی: ${inDays('sleep')}`}
      </AppText>
      <Pill label="از ثبت‌های خودت" color={colors.purple} background={colors.home.lilacSoft} />
    </>
  );
}

type FirstProps = { day: string; disabled: boolean; onPress: () => void };

export function FirstHotFlash({ day, disabled, onPress }: FirstProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <>
      <AppText weight="bold" style={styles.title}>
        الگوی علائم
      </AppText>
      <AppText style={styles.text}>
        گرگرفتگی، عرق شبانه یا بی‌خوابی را ثبت کن تا چهار هفته اخیرت اینجا دیده شود.
      </AppText>
      <BaseButton
        label="ثبت گرگرفتگی"
        spoken={`ثبت گرگرفتگی برای ${day}`}
        icon={<Icon name="hotFlash" size={18} color={colors.home.accentInk} />}
        disabled={disabled}
        onPress={onPress}
        ink={colors.home.accentInk}
        style={styles.button}
        offStyle={styles.off}
        labelStyle={homeTypography.body}
      />
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...homeTypography.forecast, textAlign: 'center', color: colors.home.ink },
    text: { ...homeTypography.caption, textAlign: 'center', color: colors.home.muted },
    count: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    number: { ...homeTypography.dial, color: colors.home.ink },
    label: { ...homeTypography.body, color: colors.home.ink },
    button: {
      minHeight: 44,
      gap: spacing.xs,
      marginTop: spacing.xs,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    off: { opacity: 0.4 },
  });
