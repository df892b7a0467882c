import type { AccountContext } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { meaningOf } from 'domain/life/meanings';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAccountStore } from '@/core/accountStore';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { useToday } from '@/core/useToday';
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
};

const noContraception = 'کلوا ابزار جلوگیری از بارداری نیست.';

/** What the answers lead to. */
export function ReviewEstimate(props: Props) {
  const styles = useThemedStyles(sheet);
  const today = useToday();
  const held = useAccountStore(({ account }) => account?.context);
  const [estimate, note] = wordsFor(props, held, today);
  return (
    <View style={styles.result}>
      <AppText weight="bold" style={styles.estimate}>
        {estimate}
      </AppText>
      <AppText style={styles.note}>{note}</AppText>
    </View>
  );
}

function wordsFor(
  { mode, answers, pending, cycle }: Props,
  held: AccountContext | undefined,
  today: DateKey,
): [estimate: string, note: string] {
  if (mode === 'pregnancy')
    return [
      datingSummary(datingIn(answers), today),
      'محاسبهٔ کلوا جای ارزیابی و تاریخ‌گذاری پزشک را نمی‌گیرد.',
    ];
  const estimated = `این تخمین تقویمی است. ${noContraception}`;
  if (pending) {
    const life = held && cycle && comingLife(mode, answers, held, cycle);
    const instead = life && meaningOf(life.stage).insteadOfForecast;
    return instead
      ? [instead, noContraception]
      : ['تخمین‌ها پس از ذخیرهٔ تجربه به‌روز می‌شوند.', estimated];
  }
  const { date, reason } = estimateOf(mode, cycle, today);
  if (date === undefined) return [reason, noContraception];
  const title = mode === 'ttc' ? 'پنجرهٔ باروری تخمینی' : 'پریود بعدی (تخمینی)';
  return [`${title}: ${date}`, estimated];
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
