import type { PregnancyDating } from 'domain/cycle/pregnancy';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';

export const answerKey = (step: OnboardingStep) => `${step.id}.0`;

/** How the pregnancy is dated in these answers, if it is. */
export function datingIn(answers: ProfileAnswers): PregnancyDating | undefined {
  try {
    return JSON.parse(answers['pregnancy-dating.0']?.[0] ?? '');
  } catch {
    return undefined;
  }
}

/** What the step's wheel shows: her answer, or where it starts. */
export const wheelValue = (step: OnboardingStep, answers: ProfileAnswers): number =>
  Number(answers[answerKey(step)]?.[0] ?? step.wheel?.initial ?? 0);

export type Given = { answer?: string[]; skip?: boolean };

/** The answer that confirming a page gives; nothing for a page that only tells something. */
export function confirmedAnswer(
  step: OnboardingStep,
  answers: ProfileAnswers,
  { answer, skip }: Given,
): string[] | undefined {
  const held = answers[answerKey(step)];
  if (step.kind === 'picker') {
    // "I don't know" stays until she moves the wheel.
    if (skip || (step.unknown && held?.length === 0)) return [];
    return [String(wheelValue(step, answers))];
  }
  if (!step.choices && step.kind !== 'date') return undefined;
  return skip ? [] : (answer ?? held ?? []);
}
