/*
 * Gathers what she answered, in a first setup or a switch of mode, for a last look before saving.
 * The run's answers are merged with what the cycle snapshot already records, and this merged set
 * feeds both the estimate and the rows. A pregnancy that has ended changes the page: a notice and
 * a row for the ending take the place of the estimate. A tap on a row leads back into the run, or
 * to the screen that keeps the recorded value.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatDateKey, formatJalali } from 'domain/jalali';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asksAboutBaby } from '@/core/answers/babyQuestion';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { onboardingFlow } from '@/core/answers/flow';
import { interestChoices } from '@/core/answers/interests';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';
import { useAppStore } from '@/core/appStore';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { spacing } from '@/core/tokens';
import { useToday } from '@/core/useToday';
import { useHasLost } from '@/cycle/data/useLife';
import { datingSummary } from '../../dating/datingSummary';
import { StepTitle } from '../../kit/StepTitle';
import { endingTitles, isEnding } from '../../switch/ending';
import { recordedLengths } from '../recordedLengths';
import { isNearRecordedPeriod, reviewedPeriod } from '../reviewedPeriod';
import { answerKey, datingIn } from '../stepAnswer';
import type { SetupProps, SetupRun } from '../useSetupRun';
import { AnswerRow } from './AnswerRow';
import { ReviewEstimate } from './ReviewEstimate';

type Props = Pick<SetupProps, 'pregnancyExit' | 'unasked' | 'onEditEnding'> & {
  run: SetupRun;
  cycle: CycleSnapshot | undefined;
};

/** All she said, each answer a tap away from being changed. */
export function ReviewPage({ run, pregnancyExit, unasked = [], onEditEnding, cycle }: Props) {
  // As it was when she came here: a save changes it a moment before this page goes.
  const [current] = useState(() => useAppStore.getState().experience);
  const hasLostBefore = useHasLost({ data: cycle });
  const { mode, switching, step } = run;
  const today = useToday();
  // Counts only in a switch, either through the exit being reported now or through an earlier loss
  // in her record. It takes the questions about a baby out of the rows.
  const hasLost = switching && (pregnancyExit?.reason === 'ended' || hasLostBefore);
  const [told] = run.answers['last-period.0'] ?? [];
  // When the run asks for the last period itself, her answer is used as told and inCalendar stays
  // undefined, so editing goes back to the run. Otherwise reviewedPeriod weighs the answer against
  // the snapshot and the exit.
  const { day, inCalendar } = run.asks('last-period')
    ? { day: told }
    : reviewedPeriod(told, cycle, pregnancyExit);
  // Holds only for a date she changed during this switch; one that was merely carried over brings
  // up no notice.
  const isSetAside =
    switching && run.hasChanged('last-period') && isNearRecordedPeriod(told, cycle);
  const lengths = switching && cycle ? recordedLengths(cycle) : {};
  // The reviewed day is spread last and so wins over the run's own last-period answer; with no
  // day, that answer stays.
  const answers: ProfileAnswers = {
    ...run.answers,
    ...lengths,
    ...(day && { 'last-period.0': [day] }),
  };
  // A last period that is in the calendar is opened there, because the record and not the answer
  // is what has to change.
  const edit = (id: string) => {
    if (day && inCalendar && id === 'last-period') correctPeriod(day);
    else if (`${id}.0` in lengths) correctLength(id);
    else run.edit(id);
  };
  // A step listed in unasked is hidden only while it has no answer, missing and empty counting
  // alike; once answered it appears as a row.
  const isUnasked = ({ id }: OnboardingStep) =>
    unasked.includes(`${id}.0`) && !answers[`${id}.0`]?.length;
  const rows = reviewedSteps(run).filter(
    (answered) => !isUnasked(answered) && !(hasLost && asksAboutBaby(answered, answers)),
  );
  // Names the new goal in the heading, but only in a switch to a mode other than the one held on
  // arrival; otherwise the step's own title stands.
  const { title } = experienceProfiles[mode];
  // Undefined unless isEnding accepts the exit, and this one value decides on the notice, the
  // estimate and the extra row together.
  const ending = isEnding(pregnancyExit) ? pregnancyExit : undefined;
  return (
    <>
      <StepTitle
        title={switching && mode !== current ? `تغییر هدف به ${title}` : step.title}
        subtitle={
          switching ? 'پاسخ‌های قبلی‌ات اینجا هستند. اگر چیزی تغییر کرده، ویرایشش کن.' : step.text
        }
      />
      {ending && (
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
      {!ending && (
        <ReviewEstimate
          mode={mode}
          answers={answers}
          pending={switching && mode !== current && mode !== 'pregnancy'}
          cycle={cycle}
        />
      )}
      <View style={styles.rows}>
        {ending && (
          <AnswerRow
            question={endingTitles[ending.reason]}
            answer={formatDateKey(ending.date, 'd MMMM yyyy')}
            disabled={run.busy}
            onEdit={() => onEditEnding?.(run.answers)}
          />
        )}
        {rows.map((answered) => (
          <AnswerRow
            key={answered.id}
            question={answered.title}
            answer={shownAnswer(answered, mode, answers, today)}
            disabled={run.busy}
            onEdit={() => edit(answered.id)}
          />
        ))}
      </View>
    </>
  );
}

const answerable = new Set(['date', 'picker', 'pregnancy']);
/**
 * Left out of the rows in a switch, yet shown in a first setup.
 */
const unchangedBySwitch = new Set(['goals', 'birth-year']);

/**
 * Follows the order of the mode's flow. A step needs choices or an answerable kind to appear, so
 * pages that only tell something drop out, as do permission requests and the self-use question.
 */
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

const correctLength = (id: string) =>
  router.push({
    pathname: '/(app)/cycle-prediction-method',
    params: { kind: id === 'period-length' ? 'period' : 'cycle' },
  });

/**
 * Expects the merged answers, not the run's own, so that a row agrees with the estimate above it.
 */
function shownAnswer(
  step: OnboardingStep,
  mode: ExperienceMode,
  answers: ProfileAnswers,
  today: DateKey,
): string {
  if (step.id === 'goals') return experienceProfiles[mode].title;
  // A dating is stored as JSON text, so it has to be summed up in words before the generic path
  // could print it raw.
  if (step.kind === 'pregnancy') return datingSummary(datingIn(answers), today);
  const given = answers[answerKey(step)] ?? [];
  const answer = step.id === 'interests' ? interestChoices(mode, given, answers) : given;
  const day = step.kind === 'date' && parseISODate(answer[0]);
  if (day) return formatJalali(day);
  // Several choices are joined with a Persian comma; a missing answer and an empty one both read
  // as not recorded.
  return answer.length > 0 ? answer.join('، ') : 'ثبت نشده';
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: spacing.xl } });
