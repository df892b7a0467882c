import type { CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatJalali } from 'domain/jalali';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { SetupBasis } from '@/core/account/appState';
import { useAccountStore } from '@/core/accountStore';
import { asksAboutBaby } from '@/core/answers/babyQuestion';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { onboardingFlow } from '@/core/answers/flow';
import { interestChoices } from '@/core/answers/interests';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';
import { useAppStore } from '@/core/appStore';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { useToday } from '@/core/useToday';
import { datingSummary } from '../../dating/datingSummary';
import { StepTitle } from '../../kit/StepTitle';
import { comingPause } from '../estimate';
import { isNearRecordedPeriod, reviewedPeriod } from '../reviewedPeriod';
import { answerKey, datingIn } from '../stepAnswer';
import type { SetupRun } from '../useSetupRun';

type Props = {
  run: SetupRun;
  estimate: string;
  pregnancyExit: SetupBasis['pregnancyExit'];
  cycle: CycleSnapshot | undefined;
};

/** All she said, each answer a tap away from being changed. */
export function ReviewPage({ run, estimate, pregnancyExit, cycle }: Props) {
  const styles = useThemedStyles(sheet);
  // As it was when she came here: a save changes it a moment before this page goes.
  const [current] = useState(() => useAppStore.getState().experience);
  const lastExit = useAccountStore(({ account }) => account?.context?.pregnancyExit);
  const { mode, switching, step } = run;
  const today = useToday();
  const lost = switching && (pregnancyExit ?? lastExit)?.reason === 'ended';
  const [told] = run.answers['last-period.0'] ?? [];
  const { day, inCalendar } = run.asks('last-period')
    ? { day: told }
    : reviewedPeriod(told, cycle, pregnancyExit);
  const isSetAside =
    switching && run.hasChanged('last-period') && isNearRecordedPeriod(told, cycle);
  const answers = day ? { ...run.answers, 'last-period.0': [day] } : run.answers;
  const edit = (id: string) =>
    day && inCalendar && id === 'last-period' ? correctPeriod(day) : run.edit(id);
  const rows = reviewedSteps(run)
    .filter((answered) => !(lost && asksAboutBaby(answered, answers)))
    .map((answered) => ({ ...answered, shown: shownAnswer(answered, mode, answers, today) }));
  const { title } = experienceProfiles[mode];
  const pending = switching && mode !== current && mode !== 'pregnancy';
  const awaitsPeriod = pregnancyExit && pregnancyExit.reason !== 'correction';
  return (
    <>
      <StepTitle
        title={switching && mode !== current ? `تغییر هدف به ${title}` : step.title}
        subtitle={
          switching ? 'پاسخ‌های قبلی‌ات اینجا هستند. اگر چیزی تغییر کرده، ویرایشش کن.' : step.text
        }
      />
      {awaitsPeriod && (
        <JournalNotice>
          سابقه‌ات حفظ می‌شود. وقتی پریودت برگشت، تاریخ آن را در تقویم ثبت کن تا پیگیری چرخه ادامه
          پیدا کند.
        </JournalNotice>
      )}
      {isSetAside && (
        <JournalNotice>
          تاریخی که گفتی به پریود ثبت‌شده‌ات نزدیک است و آن را عوض نمی‌کند. بعد از ذخیره، تاریخ را در
          تقویم اصلاح کن.
        </JournalNotice>
      )}
      {!awaitsPeriod && (
        <Estimate mode={mode} answers={answers} pending={pending} known={estimate} cycle={cycle} />
      )}
      <View style={styles.rows}>
        {rows.map(({ id, title: question, shown }) => (
          <Press key={id} disabled={run.busy} onPress={() => edit(id)} style={styles.row}>
            <View style={styles.texts}>
              <AppText style={styles.caption}>{question}</AppText>
              <AppText weight="medium" style={styles.body}>
                {shown}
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

type EstimateProps = {
  mode: ExperienceMode;
  answers: ProfileAnswers;
  /** What the answers lead to shows only once they are saved. */
  pending: boolean;
  known: string;
  cycle: CycleSnapshot | undefined;
};

function Estimate({ mode, answers, pending, known, cycle }: EstimateProps) {
  const styles = useThemedStyles(sheet);
  const pause = pending ? comingPause(mode, answers) : undefined;
  const isPaused = pending ? pause : cycle?.prediction.forecastStatus === 'suspended';
  return (
    <View style={styles.result}>
      <AppText weight="bold" style={styles.body}>
        {pause ?? (pending ? 'تخمین‌ها پس از ذخیرهٔ تجربه به‌روز می‌شوند.' : known)}
      </AppText>
      <AppText style={styles.caption}>
        {mode === 'pregnancy'
          ? 'محاسبهٔ کلوا جای ارزیابی و تاریخ‌گذاری پزشک را نمی‌گیرد.'
          : `${isPaused ? '' : 'این تخمین تقویمی است. '}کلوا ابزار جلوگیری از بارداری نیست.`}
      </AppText>
    </View>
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

/** A recorded period is corrected where it is kept, and the way back leads here. */
const correctPeriod = (date: DateKey) =>
  router.push({ pathname: '/(app)/log-period', params: { date, returnTo: 'calendar' } });

function shownAnswer(
  step: OnboardingStep,
  mode: ExperienceMode,
  answers: ProfileAnswers,
  today: DateKey,
): string {
  if (step.id === 'goals') return experienceProfiles[mode].title;
  if (step.kind === 'pregnancy') return datingSummary(datingIn(answers), today);
  const given = answers[answerKey(step)] ?? [];
  const answer = step.id === 'interests' ? interestChoices(mode, given) : given;
  const day = step.kind === 'date' && parseISODate(answer[0]);
  if (day) return formatJalali(day);
  return answer.length > 0 ? answer.join('، ') : 'ثبت نشده';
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
    rows: { paddingHorizontal: spacing.xl },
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
