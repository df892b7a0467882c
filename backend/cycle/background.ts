import type { AccountContext } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { type BlockedRange, pregnancyPeriodRanges } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey } from 'domain/dateKeys';

/** What her account says that a forecast needs to know. */
export type Background = {
  /** Oldest first. */
  contexts: AccountContext[];
  /** The day of her newest pregnancy test, if it was positive. */
  positiveTest: DateKey | null;
  blockedRanges: BlockedRange[];
  hormonalTimes: HormonalTime[];
  /** Since then periods can be foreseen again, after a time in which they couldn't. */
  foreseenSince?: DateKey;
  cycleLength?: number;
  bleedingLength?: number;
  regularity?: string;
  birthYearJalali?: number;
};

/** From its first day to the day before `until`; the current one has no end yet. */
type HormonalTime = { from: DateKey; until: DateKey | null };

/** The first day there is: what lies before her first context belongs to it. */
const beginning = '0001-01-01';
/** The bleeding that follows when she leaves off a method begins within these days. */
const WITHDRAWAL_DAYS = 7;

/** Contexts come oldest first. */
export function backgroundOf(
  answers: AccountAnswers,
  contexts: AccountContext[],
  positiveTest: DateKey | null,
): Background {
  const stages = lifeStages(contexts);
  const known = hormonalTimes(stages);
  return {
    contexts,
    positiveTest,
    blockedRanges: pregnancyPeriodRanges(contexts),
    // A method that she used in the app is the one that she means, and has its own last day.
    hormonalTimes: known.length > 0 ? known : methodLeftBefore(answers, contexts),
    foreseenSince: foreseenSince(stages),
    cycleLength: answers.cycleLength ?? undefined,
    bleedingLength: answers.bleedingLength ?? undefined,
    regularity: answers.cycleRegularity,
    birthYearJalali: answers.birthYearJalali,
  };
}

/**
 * Names the stretch of her life that a day lies in: a pregnancy, or the time between two. Only
 * periods of one stretch are predicted together.
 */
export function contextIdOn({ blockedRanges }: Background, day: DateKey): string {
  const begun = blockedRanges.filter(({ start }) => start <= day);
  const ended = begun.filter(({ end }) => end && end < day);
  return stretchKey(begun.length, ended.length);
}

/** On its last day a pregnancy is over already. */
export const currentContextId = ({ blockedRanges }: Background): string =>
  stretchKey(blockedRanges.length, blockedRanges.filter(({ end }) => end).length);

/** Counted, and so the same for old journals too; account contexts have ids of their own. */
const stretchKey = (begun: number, ended: number) => `${begun}-${ended}`;

/** Whether a hormonal method made the bleeding at either end of a cycle, or changed its length. */
export const isHormonalCycle = (
  { hormonalTimes }: Background,
  start: DateKey,
  next: DateKey | undefined,
): boolean =>
  hormonalTimes.some(
    ({ from, until }) =>
      (!next || from < next) && (!until || start < addDateDays(until, WITHDRAWAL_DAYS)),
  );

type LifeStage = { from: DateKey; lifeStage: AccountContext['lifeStage'] };

function lifeStages(contexts: AccountContext[]): LifeStage[] {
  const stages: LifeStage[] = [];
  for (const { lifeStage, effectiveFrom } of contexts) {
    // What was replaced on the day on which it began never was.
    while ((stages.at(-1)?.from ?? '') >= effectiveFrom) stages.pop();
    stages.push({ from: effectiveFrom, lifeStage });
  }
  return stages;
}

const hormonalTimes = (stages: LifeStage[]): HormonalTime[] =>
  stages.flatMap(({ from, lifeStage }, index) => {
    if (lifeStage !== 'hormonal') return [];
    return [{ from: index > 0 ? from : beginning, until: stages[index + 1]?.from ?? null }];
  });

/**
 * A method that she names as just left off explains the bleeding of the cycle in which she says so.
 */
function methodLeftBefore(
  { stoppedContraception }: AccountAnswers,
  contexts: AccountContext[],
): HormonalTime[] {
  if (stoppedContraception !== 'hormonal') return [];
  const mode = contexts.at(-1)?.mode;
  const toldIn = contexts[contexts.findLastIndex((context) => context.mode !== mode) + 1];
  if (!toldIn) return [];
  const told = toldIn.effectiveFrom;
  return [{ from: told, until: addDateDays(told, 1 - WITHDRAWAL_DAYS) }];
}

/** A pregnancy tells by itself when it ended. */
function foreseenSince(stages: LifeStage[]): DateKey | undefined {
  const last = stages.findLastIndex(
    ({ lifeStage }) => lifeStage !== 'natural' && lifeStage !== 'pregnancy',
  );
  return last < 0 ? undefined : stages[last + 1]?.from;
}
