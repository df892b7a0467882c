/*
 * Builds the list of setup steps for a mode and fills in what depends on the mode or on today's
 * date.
 */
import { latestBirthYear } from 'domain/answers';
import type { ExperienceMode } from 'domain/experience';
import { stepsOf } from './stepOrder';
import { introductions, type OnboardingStep, steps } from './steps';

/** The steps of a mode's setup, as they read today. */
export function onboardingFlow(mode: ExperienceMode): OnboardingStep[] {
  const ids = stepsOf(mode);
  // The ids only select; the order is that of steps. Changed steps are copies, so the shared
  // definitions stay as they are.
  return steps
    .filter(({ id }) => ids.includes(id))
    .map((step) => {
      if (step.id === 'experience-intro') return { ...step, ...introductions[mode] };
      if (step.id === 'birth-year' && step.wheel)
        return { ...step, wheel: { ...step.wheel, max: latestBirthYear() } };
      return step;
    });
}
