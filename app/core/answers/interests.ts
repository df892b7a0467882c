import type { ExperienceMode } from 'domain/experience';
import { goalInterests } from './goals';
import { answerLabels } from './labels';
import type { ProfileAnswers } from './profileAnswers';
import { interestsForAdults, isUnderage } from './underage';

const { interests } = answerLabels;
const everyMode = [interests.wellbeing, interests.relationship, interests.mood, interests.sleep];
const cycle = [
  ...everyMode,
  interests.weight,
  interests.discharge,
  interests.contraception,
  interests.pcos,
  interests.orgasm,
];

const fitting: Record<ExperienceMode, string[]> = {
  cycle,
  perimenopause: cycle,
  ttc: [...everyMode, interests.discharge, interests.pcos, interests.conception_preparation],
  pregnancy: [
    ...everyMode,
    interests.fetal_development,
    interests.pregnancy_changes,
    interests.birth_preparation,
  ],
};

/**
 * The interests that fit her mode and her age. The others stay among her answers, but nothing speaks
 * of a growing child to somebody whose pregnancy has ended.
 */
export function interestChoices(
  mode: ExperienceMode,
  labels: string[],
  answers: ProfileAnswers,
): string[] {
  const unfit = isUnderage(mode, answers) ? interestsForAdults : [];
  return labels.filter((label) => fitting[mode].includes(label) && !unfit.includes(label));
}

/** What she likes to read about: her choice, or what her goals say as long as she made none. */
export function interestsOf(mode: ExperienceMode, answers: ProfileAnswers): string[] {
  const chosen = answers['interests.0'] ?? [];
  return interestChoices(
    mode,
    chosen.length > 0 ? chosen : goalInterests(answers['goals.0'] ?? []),
    answers,
  );
}
