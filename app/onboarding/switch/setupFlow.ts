import type { ExperienceMode } from 'domain/experience';
import { onboardingFlow } from '@/core/answers/flow';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';

/** Asked once in a life, or about the app itself: a change of goal never asks them again. */
const askedOnce = new Set(['goals', 'birth-year', 'self-use', 'experience-intro', 'ready']);

/** What a change of goal still has to ask, with the review of all answers at its end. */
export function setupFlow(
  mode: ExperienceMode,
  answers?: ProfileAnswers,
  datingOnly = false,
): OnboardingStep[] {
  const flow = onboardingFlow(mode);
  if (!answers) return flow;
  if (datingOnly) return flow.filter(({ id }) => id === 'pregnancy-dating' || id === 'review');
  return flow.filter(({ id, kind, reveal, requestPermission }) => {
    if (askedOnce.has(id) || reveal || requestPermission) return false;
    if (kind === 'review') return true;
    const answer = answers[`${id}.0`];
    // "I don't know" is an answer, but a pregnancy without a date is asked for one again.
    return kind === 'pregnancy' ? !answer?.length : answer === undefined;
  });
}
