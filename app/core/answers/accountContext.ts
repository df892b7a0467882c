/*
 * Derives the context that the account stores from the mode and the answers. A pregnancy takes a
 * branch of its own that settles only its dates; for the other modes the hormonal method is found
 * first, because lifeStageOf depends on it.
 */
import type { AccountContextChange } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { ExperienceMode } from 'domain/experience';
import { hormonalMethods } from 'domain/labels';
import { lastPeriodOf } from './codec';

type ContextOfAnswers = Pick<
  AccountContextChange,
  'mode' | 'pregnancyDating' | 'lastMenstrualPeriod' | 'lifeStage' | 'hormonalMethod'
>;

/** What the answers say about her stage of life, on which every prediction rests. */
export function accountContext(mode: ExperienceMode, answers: AccountAnswers): ContextOfAnswers {
  if (mode === 'pregnancy') {
    // A last period that was never answered becomes null, so that the field is present in the
    // result either way.
    const { pregnancyDating, lastMenstrualPeriod = null } = answers;
    return {
      mode,
      ...(pregnancyDating && { pregnancyDating }),
      lastMenstrualPeriod: pregnancyDating ? lastPeriodOf(pregnancyDating) : lastMenstrualPeriod,
      lifeStage: 'pregnancy',
      hormonalMethod: 'none',
    };
  }
  const { contraception } = answers;
  // Methods without hormones, such as "copper_iud", are stored as "none" here.
  const hormonalMethod = isHormonal(contraception) ? contraception : 'none';
  return { mode, lifeStage: lifeStageOf(mode, hormonalMethod, answers), hormonalMethod };
}

const isHormonal = (
  method: AccountAnswers['contraception'],
): method is keyof typeof hormonalMethods => method !== undefined && method in hormonalMethods;

function lifeStageOf(
  mode: ExperienceMode,
  hormonalMethod: ContextOfAnswers['hormonalMethod'],
  { postpartumStatus }: AccountAnswers,
): ContextOfAnswers['lifeStage'] {
  // The order of the checks is the rule: "combined" with "postpartum" gives "hormonal", and
  // perimenopause comes before any postpartum status.
  if (hormonalMethod !== 'none') return 'hormonal';
  if (mode === 'perimenopause') return 'perimenopause';
  if (postpartumStatus === 'postpartum' || postpartumStatus === 'breastfeeding')
    return postpartumStatus;
  return 'natural';
}
