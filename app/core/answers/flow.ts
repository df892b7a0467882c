import { latestBirthYear } from 'domain/answers';
import type { ExperienceMode } from 'domain/experience';
import { features } from '@/core/features';
import { belongsTo, introductions, type OnboardingStep, steps } from './steps';

/** The steps of a mode's setup, as they read today. */
export function onboardingFlow(mode: ExperienceMode): OnboardingStep[] {
  return steps
    .filter((step) => belongsTo(mode, step) && (features.partner || step.id !== 'self-use'))
    .map((step) => {
      if (step.id === 'experience-intro') return { ...step, ...introductions[mode] };
      if (step.id === 'birth-year' && step.wheel)
        return { ...step, wheel: { ...step.wheel, max: latestBirthYear() } };
      return step;
    });
}

export function onboardingStepId(mode: ExperienceMode, position: number): string {
  return (onboardingFlow(mode)[position] as OnboardingStep).id;
}

/** Where the setup goes on for the step that the account remembers. */
export function onboardingStepIndex(mode: ExperienceMode, storedId: string): number {
  const flow = onboardingFlow(mode);
  if (storedId === 'complete') return flow.length - 1;
  const id = currentStepId(storedId);
  return Math.max(
    0,
    flow.findIndex((step) => step.id === id),
  );
}

/** Earlier versions named some steps differently. */
function currentStepId(id: string): string {
  if (id === 'last-menstrual-period') return 'pregnancy-dating';
  if (id === 'cycle-lengths') return 'period-length';
  return id.startsWith('intro-') ? 'experience-intro' : id;
}
