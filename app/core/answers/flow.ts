import { latestBirthYear } from 'domain/answers';
import type { ExperienceMode } from 'domain/experience';
import { features } from '@/shell/features';
import { introductions, type OnboardingStep, steps } from './steps';

/** The steps of a mode's setup, as they read today. */
export function onboardingFlow(mode: ExperienceMode): OnboardingStep[] {
  return steps
    .filter(({ id, modes }) => (id !== 'self-use' || features.partner) && asks(mode, modes))
    .map((step) => {
      if (step.id === 'experience-intro') return { ...step, ...introductions[mode] };
      if (step.id === 'birth-year' && step.wheel)
        return { ...step, wheel: { ...step.wheel, max: latestBirthYear() } };
      return step;
    });
}

export function onboardingStepId(mode: ExperienceMode, position: number): string
