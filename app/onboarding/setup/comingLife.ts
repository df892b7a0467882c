/*
 * Foresees the life stage that unsaved answers would lead to. The answers are encoded and turned
 * into an account context, which is compared with the held one; only a difference in stage or
 * method sets off a new calculation by lifeOn, from the snapshot's record and prediction.
 */
import { ageOn } from 'domain/answers';
import type { AccountContext } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import { isPregnancy } from 'domain/cycle/pregnancy';
import { addDateDays } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { isTested, type Life, lifeOn } from 'domain/life/stage';
import { accountContext } from '@/core/answers/accountContext';
import { encodeAccountAnswers } from '@/core/answers/codec';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { usualCycleLength } from '@/cycle/data/countedLengths';

/** Where she will stand in her life once these answers are saved. */
export function comingLife(
  mode: ExperienceMode,
  answers: ProfileAnswers,
  held: AccountContext,
  cycle: CycleSnapshot,
): Life {
  const told = encodeAccountAnswers(answers);
  const { lifeStage, hormonalMethod } = accountContext(mode, told);
  const { life, prediction, episodes, periodBlockedRanges } = cycle;
  // A change of mode alone does not count: the snapshot's own life object is then returned as it
  // is.
  if (lifeStage === held.lifeStage && hormonalMethod === held.hormonalMethod) return life;
  const today = prediction.generatedOn;
  // One that has no end yet is left as a mistake: any other end leaves nothing to foresee.
  const pregnancies = periodBlockedRanges.filter(({ end }) => end);
  // Only periods that start strictly after the last ended pregnancy count; one starting on the
  // very day it ended is left out.
  const periods = episodes.filter(({ start }) => start > (pregnancies.at(-1)?.end ?? ''));
  const latest = periods.at(-1)?.start;
  // With a latest start of 2026-05-20 and a length of 28 days, nextStart becomes 2026-06-17; if
  // either is missing it is null.
  const length = usualCycleLength(cycle);
  return lifeOn({
    today,
    contexts: [held, { ...held, mode, lifeStage, hormonalMethod, effectiveFrom: today }],
    pregnancies,
    foreseenSince: isPregnancy(held) ? undefined : today,
    age: ageOn(today, told.birthYearJalali),
    periods,
    positiveTest: (isTested(life.stage) && life.since) || null,
    nextStart: latest && length ? addDateDays(latest, length) : null,
    variationDays: prediction.variationDays,
  });
}
