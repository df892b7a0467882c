import { ageOn } from 'domain/answers';
import { tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { contraception } from 'domain/symptomTopics';
import { answerLabels } from './labels';
import type { ProfileAnswers } from './profileAnswers';

const ADULT_AGE = 18;

/**
 * Whether nobody offers her anything on conceiving, contraception or desire, nor tests of later years.
 * What she looks up or logs is answered all the same, and whoever wants a child has asked for it.
 */
export function isUnderage(mode: ExperienceMode, answers: ProfileAnswers): boolean {
  const age = ageOn(tehranDateKey(), Number(answers['birth-year.0']?.[0]));
  return mode === 'cycle' && age !== undefined && age < ADULT_AGE;
}

export const topicsForAdults = [
  ...contraception,
  ...['contraception', 'combined-pill', 'withdrawal', 'iud'],
  ...['ovulation', 'cervical-mucus', 'lh-test', 'preconception', 'fertility-evaluation'],
  ...['sexual-desire', 'sexual-health', 'painful-sex'],
  ...['cervical-screening', 'premarital-screening'],
];

const { interests } = answerLabels;
export const interestsForAdults: string[] = [interests.contraception, interests.orgasm];
