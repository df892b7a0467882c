import { isBleedingAfterPregnancy } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, spacing } from '@/core/tokens';
import { CalendarButton } from '../kit/CalendarButton';
import type { usePeriodEditor } from './usePeriodEditor';

type Props = Pick<ReturnType<typeof usePeriodEditor>, 'selection' | 'today'> & {
  loaded: NonNullable<ReturnType<typeof usePeriodEditor>['loaded']>;
};

const warningSigns = { id: 'KQ034', title: 'علائم هشدار در بارداری؛ چه وقت منتظر نمانیم؟' };

export const bleedingInPregnancy =
  'اگر باردار هستی و خون می‌بینی، همین حالا به ماما، پزشک یا زایشگاه زنگ بزن؛ اگر خون زیاد است یا درد شدید داری، به 115.';

/** What bleeding means while she is pregnant, and in the weeks after. */
export function EditorNotice({ loaded, selection, today }: Props) {
  const styles = useThemedStyles(sheet);
  const { blockedRanges, days } = loaded;
  if (isPregnant(loaded))
    return (
      <View>
        <AppText style={styles.text}>
          در بازهٔ بارداری، ثبت پریود تازه فعال نیست. می‌توانی ثبت‌های اشتباه را حذف کنی.
        </AppText>
        <AppText weight="semibold" style={[styles.text, styles.strong]}>
          {bleedingInPregnancy}
        </AppText>
        <View style={styles.link}>
          <CalendarButton
            text
            label="علائم هشدار در بارداری"
            onPress={() => router.push({ pathname: '/(app)/article', params: warningSigns })}
          />
        </View>
      </View>
    );
  const comesFromPregnancy = (day: DateKey) => isBleedingAfterPregnancy(day, blockedRanges);
  const added = selection.filter((day) => !days.includes(day));
  if (![today, ...added].some(comesFromPregnancy)) return null;
  return (
    <AppText style={styles.text}>
      خون‌ریزی هفته‌های اول پس از بارداری ثبت می‌شود، ولی پریود نیست.
    </AppText>
  );
}

export const isPregnant = ({ blockedRanges }: Pick<Props['loaded'], 'blockedRanges'>): boolean =>
  blockedRanges.some(({ end }) => end === null);

const sheet = (colors: Palette) =>
  StyleSheet.create({
    text: {
      ...calendarTypography.caption,
      paddingHorizontal: spacing.xl,
      textAlign: 'center',
      color: colors.muted,
    },
    strong: { color: colors.ink },
    link: { alignItems: 'center' },
  });
