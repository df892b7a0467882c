import { endingBehindBleeding } from 'domain/cycle/pregnancy';
import { bleedingOn } from 'domain/life/meanings';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, spacing } from '@/core/tokens';
import { endingDayPage, endingTitles } from '@/onboarding/switch/ending';
import { BleedingAdvice } from '../../BleedingAdvice';
import { CalendarButton } from '../kit/CalendarButton';
import type { usePeriodEditor } from './usePeriodEditor';

type Props = Pick<ReturnType<typeof usePeriodEditor>, 'selection' | 'today'> & {
  loaded: NonNullable<ReturnType<typeof usePeriodEditor>['loaded']>;
};

/** Whoever opens the editor most likely bleeds: what that means at her stage of life. */
export function EditorNotice({ loaded, selection, today }: Props) {
  const styles = useThemedStyles(sheet);
  const { days, snapshot } = loaded;
  const added = selection.filter((day) => !days.includes(day));
  // Days before it can't be marked: whoever told another day than the true one looks for them here.
  const ending = endingBehindBleeding(today, loaded.blockedRanges);
  const isNoPeriod = (day: string) => bleedingOn(day, snapshot).advice !== null;
  return (
    <View style={styles.notice}>
      {isPregnant(loaded) && (
        <AppText style={styles.text}>
          در بازهٔ بارداری، ثبت پریود تازه فعال نیست. می‌توانی ثبت‌های اشتباه را حذف کنی.
        </AppText>
      )}
      <BleedingAdvice day={[today, ...added].find(isNoPeriod) ?? today} snapshot={snapshot} />
      {ending && (
        <CalendarButton
          text
          label={`اصلاح ${endingTitles[ending] ?? endingTitles.ended}`}
          onPress={() => router.push(endingDayPage)}
        />
      )}
    </View>
  );
}

export const isPregnant = ({ blockedRanges }: Pick<Props['loaded'], 'blockedRanges'>): boolean =>
  blockedRanges.some(({ end }) => end === null);

const sheet = (colors: Palette) =>
  StyleSheet.create({
    notice: { gap: spacing.sm, marginVertical: spacing.sm, paddingHorizontal: spacing.lg },
    text: { ...calendarTypography.caption, textAlign: 'center', color: colors.muted },
  });
