import { ageOn } from 'domain/answers';
import type { AccountContext } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { CycleEpisode } from 'domain/api/cycle';
import type { BlockedRange } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import type { DiarySign } from 'domain/life/tested';
import { type Facts, livedTimes, type Time, timesOf } from 'domain/life/times';
import { isWithBaby, type LivedContext, WITHDRAWAL_DAYS, withoutMistakes } from 'domain/life/told';
import type { Journal } from './journal';

/** What her account and her diary say that a forecast needs to know. */
export type Background = {
  answers: AccountAnswers;
  /** Oldest first, as the signs are. */
  contexts: LivedContext[];
  /** What she chose to use the app for, also around a pregnancy by mistake. */
  modes: Pick<AccountContext, 'id' | 'mode' | 'effectiveFrom'>[];
  signs: DiarySign[];
};

export const backgroundOf = (
  answers: AccountAnswers,
  contexts: AccountContext[],
  signs: DiarySign[],
): Background => ({ answers, contexts: withoutMistakes(contexts), modes: contexts, signs });

export const factsOf = (
  { days, starts }: Journal,
  { answers, contexts, signs }: Background,
  today: DateKey,
): Facts => ({ today, contexts, signs, days, starts, age: ageOn(today, answers.birthYearJalali) });

export const timesIn = (journal: Journal, background: Background, today: DateKey): Time[] =>
  livedTimes(factsOf(journal, background, today));

export const pregnanciesIn = (times: readonly Time[]): BlockedRange[] =>
  timesOf(times, 'pregnant').map(({ kind, ...range }) => range);

/**
 * Names the stretch of her life that a day lies in: a pregnancy, or the time between two. Only
 * periods of one stretch are predicted together.
 */
export function contextIdOn(times: readonly Time[], day: DateKey): string {
  const begun = seams(times).filter(({ start }) => start <= day);
  return stretchKey(begun.length, begun.filter(({ end }) => end && end < day).length);
}

/** On its last day a pregnancy is over already. */
export const currentContextId = (times: readonly Time[]): string =>
  stretchKey(seams(times).length, seams(times).filter(({ end }) => end).length);

/** Counted, and so the same for old journals too; account contexts have ids of their own. */
const stretchKey = (begun: number, ended: number) => `${begun}-${ended}`;

const seams = (times: readonly Time[]) =>
  times.filter(
    (time) => time.kind === 'pregnant' || (time.kind === 'bleedingAfterTest' && time.isOver),
  );

/**
 * Why the time from one period to the next is no cycle of her own: a method made the bleeding at
 * either end or changed its length, or she was nursing.
 */
export function foreignReason(
  times: readonly Time[],
  { answers, modes }: Background,
  start: DateKey,
  next: DateKey | undefined,
): CycleEpisode['excludedReason'] {
  const meets = (from: DateKey, until: DateKey | null) =>
    (!next || from < next) && (!until || start <= until);
  const told = timesOf(times, 'told');
  const methods = told.filter(({ lifeStage }) => lifeStage === 'hormonal');
  if (methods.some(({ start, end }) => meets(start, end && addDateDays(end, WITHDRAWAL_DAYS))))
    return 'hormonal_method';
  // One that she used in the app is the one that she names as just left off.
  if (methods.length === 0 && answers.stoppedContraception === 'hormonal') {
    const toldOn = beganMode(modes);
    if (toldOn && meets(toldOn, toldOn)) return 'hormonal_method';
  }
  const isNursing = told.some(
    ({ lifeStage, toldOn, end }) => isWithBaby(lifeStage) && meets(toldOn, end),
  );
  return isNursing ? 'after_birth' : null;
}

function beganMode(modes: Background['modes']): DateKey | undefined {
  const now = modes.at(-1)?.mode;
  return modes[modes.findLastIndex(({ mode }) => mode !== now) + 1]?.effectiveFrom;
}
