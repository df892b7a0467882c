import { ageOn } from 'domain/answers';
import type { AccountContext } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { ExperienceMode } from 'domain/experience';
import { type Life, lifeOn } from 'domain/life/stage';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';

/** Where she will stand in her life once these answers are saved. */
export function comingLife(
  mode: ExperienceMode,
  answers: ProfileAnswers,
  held: AccountContext,
  { life, episodes, prediction, periodBlockedRanges }: CycleSnapshot,
): Life {
  const told = encodeAccountAnswers(answers);
  const { lifeStage, hormonalMethod } = accountContext(mode, told);
  if (lifeStage === held.lifeStage && hormonalMethod === held.hormonalMethod) return life;
  const { generatedOn: today, anchorStart, periodStart, variationDays } = prediction;
  const latest = episodes.find(({ start }) => start === anchorStart);
  return lifeOn({
    today,
    contexts: [held, { ...held, mode, lifeStage, hormonalMethod, effectiveFrom: today }],
    pregnancies: periodBlockedRanges,
    age: ageOn(today, told.birthYearJalali),
    periods: episodes.filter(({ contextId }) => contextId === latest?.contextId),
    positiveTest: (life.stage === 'positiveTest' && life.since) || null,
    nextStart: periodStart,
    variationDays,
  });
}
