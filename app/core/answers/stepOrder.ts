import { type ExperienceMode, experienceOrder } from 'domain/experience';
import { features } from '@/core/features';

const everybody = experienceOrder;

/**
 * Every page of the setup in its order, with the modes that have it. What the pages say stands apart,
 * in steps.ts: the app starts without it.
 */
const modesOfSteps = {
  'self-use': everybody,
  goals: everybody,
  'birth-year': everybody,
  'experience-intro': everybody,
  'postpartum-status': ['cycle', 'ttc'],
  'cycle-regular': ['cycle', 'ttc', 'perimenopause'],
  'last-period': ['cycle', 'ttc', 'perimenopause'],
  'pregnancy-dating': ['pregnancy'],
  'first-pregnancy': ['pregnancy'],
  'period-length': ['cycle', 'ttc', 'perimenopause'],
  'cycle-length': ['cycle', 'ttc', 'perimenopause'],
  contraception: ['cycle', 'perimenopause'],
  'recent-contraception': ['ttc'],
  'ttc-duration': ['ttc'],
  'perimenopause-symptoms': ['perimenopause'],
  conditions: ['cycle', 'ttc', 'perimenopause'],
  interests: everybody,
  review: everybody,
  'cycle-phase': ['cycle', 'ttc'],
  'period-reminder': ['cycle'],
  'fertile-reminder': ['ttc'],
  'check-in-reminder': ['perimenopause'],
  'pregnancy-reminder': ['pregnancy'],
  ready: everybody,
} satisfies Record<string, readonly ExperienceMode[]>;

export type StepId = keyof typeof modesOfSteps;
export const stepIds = Object.keys(modesOfSteps) as StepId[];
const known: Partial<Record<string, readonly ExperienceMode[]>> = modesOfSteps;

/** The modes that ask a question; none when it is no page of the setup. */
export const modesAsking = (question: string) => known[question];

export const stepsOf = (mode: ExperienceMode): StepId[] =>
  stepIds.filter(
    (id) => modesAsking(id)?.includes(mode) && (features.partner || id !== 'self-use'),
  );

export function onboardingStepId(mode: ExperienceMode, position: number): string {
  return stepsOf(mode)[position] as StepId;
}

/** Where the setup goes on for the step that the account remembers. */
export function onboardingStepIndex(mode: ExperienceMode, storedId: string): number {
  const ids: string[] = stepsOf(mode);
  if (storedId === 'complete') return ids.length - 1;
  return Math.max(0, ids.indexOf(currentStepId(storedId)));
}

/** Earlier versions named some steps differently. */
function currentStepId(id: string): string {
  if (id === 'last-menstrual-period') return 'pregnancy-dating';
  if (id === 'cycle-lengths') return 'period-length';
  return id.startsWith('intro-') ? 'experience-intro' : id;
}
