import { parseISODate } from 'domain/dateKeys';
import { formatJalali } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { SetupBasis } from '@/core/account/experienceActions';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { onboardingFlow } from '@/core/answers/flow';
import type { OnboardingStep } from '@/core/answers/steps';
import { useAppStore } from '@/core/appStore';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { datingSummary } from '../../dating/datingSummary';
import { StepTitle } from '../../kit/StepTitle';
import { answerKey, datingIn } from '../stepAnswer';
import type { SetupRun } from '../useSetupRun';

type Props = { run: SetupRun; estimate: string; pregnancyExit: SetupBasis['pregnancyExit'] };

/** All she said, each answer a tap away from being changed. */
export function ReviewPage({ run, estimate, pregnancyExit }: Props) {
  const styles = useThemedStyles(sheet);
  const current = useAppStore(({ experience }) => experience);
  const { mode, switching, step } = run;
  const { title } = experienceProfiles[mode];
  const pending = switching && mode !== current && mode !== 'pregnancy';
  return (
    <>
      <StepTitle
        title={switching ? `تغییر هدف به ${title}` : step.title}
        subtitle={
          switching ? 'پاسخ‌های قبلی‌ات اینجا هستند. اگر چیزی تغییر کرده، ویرایشش کن.' : step.text
        }
      />
      {pregnancyExit && pregnancyExit.reason !== 'correction' && (
        <JournalNotice>
          سابقه‌ات حفظ می‌شود. وقتی پریودت برگشت، تاریخ آن را در تقویم ثبت کن تا پیگیری چرخه ادامه
          پیدا کند.
        </JournalNotice>
      )}
      <View style={styles.result}>
        <AppText weight="bold" style={styles.body}>
          {pending ? 'تخمین‌ها پس از ذخیرهٔ تجربه به‌روز می‌شوند.' : estimate}
        </AppText>
        <AppText style={styles.caption}>
          {mode === 'pregnancy'
            ? 'محاسبهٔ کلوا جای ارزیابی و تاریخ‌گذاری پزشک را نمی‌گیرد.'
            : 'این تخمین تقویمی است. کلوا ابزار جلوگیری از بارداری نیست.'}
        </AppText>
      </View>
      <View style={styles.rows}>
        {reviewedSteps(run).map((answered) => (
          <Press
            key={answered.id}
            label={`ویرایش ${answered.title}`}
            aria-valuetext={shownAnswer(answered, run)}
            disabled={run.busy}
            onPress={() => run.edit(answered.id)}
            style={styles.row}
          >
            <View style={styles.texts}>
              <AppText style={styles.caption}>{answered.title}</AppText>
              <AppText weight="medium" style={styles.body}>
                {shownAnswer(answered, run)}
              </AppText>
            </View>
            <AppText weight="semibold" style={styles.edit}>
              ویرایش
            </AppText>
          </Press>
        ))}
      </View>
    </>
  );
}

const answerable = new Set(['date', 'picker', 'pregnancy']);
const unchangedBySwitch = new Set(['goals', 'birth-year']);

const reviewedSteps = ({ mode, switching }: SetupRun): OnboardingStep[] =>
  onboardingFlow(mode).filter(
    ({ id, kind, choices, requestPermission }) =>
      id !== 'self-use' &&
      !requestPermission &&
      (choices !== undefined || answerable.has(kind ?? '')) &&
      !(switching && unchangedBySwitch.has(id)),
  );

function shownAnswer(step: OnboardingStep, { mode, answers }: SetupRun): string {
  if (step.id === 'goals') return experienceProfiles[mode].title;
  if (step.kind === 'pregnancy') return datingSummary(datingIn(answers));
  const answer = answers[answerKey(step)] ?? [];
  const day = step.kind === 'date' && parseISODate(answer[0]);
  if (day) return formatJalali(day);
  return answer.length > 0 ? answer.join('، ') : 'ثبت نشده';
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    result: {
      margin: spacing.lg,
      padding: spacing.lg,
      gap: spacing.xs,
      borderRadius: radius.lg,
      backgroundColor: colors.home.accentSoft,
    },
    rows: { paddingHorizontal: spacing.lg },
    row: {
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    texts: { flex: 1 },
    body: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    edit: { ...readingTypography.caption, color: colors.home.ink },
  });
