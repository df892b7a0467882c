import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { meanings } from 'domain/life/meanings';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAccountStore } from '@/core/accountStore';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { datingSummary } from '../../dating/datingSummary';
import { comingLife } from '../comingLife';
import { estimateOf } from '../estimate';
import { datingIn } from '../stepAnswer';

type Props = {
  mode: ExperienceMode;
  answers: ProfileAnswers;
  /** What the answers lead to shows only once they are saved. */
  pending: boolean;
  cycle: CycleSnapshot | undefined;
  today: DateKey;
};

/** What the answers lead to. */
export function ReviewEstimate(props: Props) {
  const styles = useThemedStyles(sheet);
  const held = useAccountStore(({ account }) => account?.context);
  const { mode, answers, pending, cycle, today } = props;
  const isPregnancy = mode === 'pregnancy';
  const coming = pending && held && cycle && comingLife(mode, answers, held, cycle);
  const pause = coming && meanings[coming.stage].insteadOfForecast;
  const { date, reason } = estimateOf(mode, cycle, today);
  const known = date
    ? `${mode === 'ttc' ? 'پنجرهٔ باروری تخمینی' : 'پریود بعدی (تخمینی)'}: ${date}`
    : reason;
  const isEstimate = pending ? !pause : date !== undefined;
  return (
    <View style={styles.result}>
      <AppText weight="bold" style={styles.estimate}>
        {isPregnancy && datingSummary(datingIn(answers), today)}
        {!isPregnancy && !pending && known}
        {pending && (pause || 'تخمین‌ها پس از ذخیرهٔ تجربه به‌روز می‌شوند.')}
      </AppText>
      <AppText style={styles.note}>
        {isPregnancy
          ? 'محاسبهٔ کلوا جای ارزیابی و تاریخ‌گذاری پزشک را نمی‌گیرد.'
          : `${isEstimate ? 'این تخمین تقویمی است. ' : ''}کلوا ابزار جلوگیری از بارداری نیست.`}
      </AppText>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    result: {
      marginHorizontal: spacing.xl,
      marginVertical: spacing.lg,
      padding: spacing.lg,
      gap: spacing.xs,
      borderRadius: radius.lg,
      backgroundColor: colors.home.accentSoft,
    },
    estimate: { ...readingTypography.body, color: colors.home.ink },
    note: { ...readingTypography.caption, color: colors.home.muted },
  });
