/*
 * Lists the given steps as editable rows and turns each stored answer into readable text. The
 * steps come from the caller, and reviewedSteps picks the fitting ones out of a mode's onboarding
 * flow. The rows change nothing themselves: a tap hands the step's id to onEdit, and all are
 * disabled while the run is busy.
 */
import { type DateKey, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { formatJalali } from 'domain/jalali';
import { View } from 'react-native';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { onboardingFlow } from '@/core/answers/flow';
import { interestChoices } from '@/core/answers/interests';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';
import { spacing } from '@/core/design/tokens';
import { useToday } from '@/core/useToday';
import { datingSummary } from '../../dating/datingSummary';
import { answerKey, datingIn } from '../stepAnswer';
import type { SetupRun } from '../useSetupRun';
import { AnswerRow } from './AnswerRow';

type Props = {
  run: SetupRun;
  steps: OnboardingStep[];
  /**
   * These are shown instead of the answers inside run, so a caller can pass a set that differs
   * from it.
   */
  answers: ProfileAnswers;
  onEdit: (id: string) => void;
};

/** What she answered, each answer a tap away from being changed. */
export function AnswerRows({ run, steps, answers, onEdit }: Props) {
  const today = useToday();
  return (
    <View style={{ paddingHorizontal: spacing.xl }}>
      {steps.map((step) => (
        <AnswerRow
          key={step.id}
          question={step.title}
          answer={shownAnswer(step, run.mode, answers, today)}
          disabled={run.busy}
          onEdit={() => onEdit(step.id)}
        />
      ))}
    </View>
  );
}

/**
 * Steps of these kinds take an answer without having a list of choices, so the choices test alone
 * would miss them.
 */
const answerable = new Set(['date', 'picker', 'pregnancy']);

/** The questions about her, and none about the app. */
export const reviewedSteps = (mode: ExperienceMode): OnboardingStep[] =>
  onboardingFlow(mode).filter(
    ({ id, kind, choices, requestPermission }) =>
      id !== 'self-use' &&
      !requestPermission &&
      (choices !== undefined || answerable.has(kind ?? '')),
  );

function shownAnswer(
  step: OnboardingStep,
  mode: ExperienceMode,
  answers: ProfileAnswers,
  today: DateKey,
): string {
  // The goal is read from the mode, not from the stored label.
  if (step.id === 'goals') return experienceProfiles[mode].title;
  if (step.kind === 'pregnancy') return datingSummary(datingIn(answers), today);
  const given = answers[answerKey(step)] ?? [];
  const answer = step.id === 'interests' ? interestChoices(mode, given, answers) : given;
  // A date that can't be parsed stays false or empty here and falls through to the plain text
  // below.
  const day = step.kind === 'date' && parseISODate(answer[0]);
  if (day) return formatJalali(day);
  return answer.length > 0 ? answer.join('، ') : 'ثبت نشده';
}
