import { ageOn } from 'domain/answers';
import type { AccountContext } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import { addDateDays } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { type Life, lifeOn } from 'domain/life/stage';
import { type Time, timesOf } from 'domain/life/times';
import { type ToldTime, withoutOldBirths } from 'domain/life/told';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { usualCycleLength } from '@/cycle/rules/countedLengths';

/** Where she will stand in her life once these answers are saved. */
export function comingLife(
  mode: ExperienceMode,
  answers: ProfileAnswers,
  held: AccountContext,
  cycle: CycleSnapshot,
): Life {
  const told = encodeAccountAnswers(answers);
  const { lifeStage, hormonalMethod } = accountContext(mode, told);
  const { life, prediction, episodes } = cycle;
  if (lifeStage === held.lifeStage && hormonalMethod === held.hormonalMethod) return life;
  const today = prediction.generatedOn;
  // A pregnancy that has no end yet is left as a mistake: any other end leaves nothing to foresee.
  const past = (cycle.times ?? []).flatMap((time): Time[] => {
    if (time.kind === 'pregnant' && !time.end) return [];
    return [time.kind === 'told' && !time.end ? { ...time, end: addDateDays(today, -1) } : time];
  });
  const begun = { start: today, end: null, toldOn: today };
  const now: ToldTime = { kind: 'told', lifeStage, hormonalMethod, ...begun };
  const births = timesOf(past, 'afterBirth').map(({ start }) => start);
  const lastPregnancy = timesOf(past, 'pregnant').at(-1)?.end ?? '';
  const periods = episodes.filter(({ start }) => start > lastPregnancy);
  const latest = periods.at(-1)?.start;
  const length = usualCycleLength(cycle);
  return lifeOn({
    today,
    times: [...past, ...withoutOldBirths([now], births, today)],
    context: { ...held, mode, lifeStage, hormonalMethod },
    age: ageOn(today, told.birthYearJalali),
    periods,
    nextStart: latest && length ? addDateDays(latest, length) : null,
    variationDays: prediction.variationDays,
  });
}
