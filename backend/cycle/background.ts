import type { AccountContext } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import {
  type BlockedRange,
  isPregnancy,
  pregnancyEnd,
  pregnancyPeriodRanges,
} from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey } from 'domain/dateKeys';

/** A part of her life whose periods are predicted together: a pregnancy, or the time around it. */
type Stretch = { id: string; from: DateKey };

/** What her account says that a forecast needs to know. */
export type Background = {
  stretches: Stretch[];
  blockedRanges: BlockedRange[];
  lifeStage: string;
  cycleLength?: number;
  bleedingLength?: number;
  regularity?: string;
};

export type ContextHistory = Pick<
  AccountContext,
  'id' | 'revision' | 'mode' | 'lifeStage' | 'effectiveFrom' | 'pregnancyExit'
>[];

/** The first day there is: what lies before her first context belongs to it. */
const beginning = '0001-01-01';
/** Periods before a pregnancy that the account began with, and all of them while it has no context. */
const earlierStretch = 'earlier';

export const unknownBackground: Background = {
  stretches: [],
  blockedRanges: [],
  lifeStage: 'natural',
};

/** Contexts come oldest first. */
export function backgroundOf(answers: AccountAnswers, contexts: ContextHistory): Background {
  return {
    stretches: lifeStretches(contexts),
    blockedRanges: pregnancyPeriodRanges(contexts),
    lifeStage: contexts.at(-1)?.lifeStage ?? 'natural',
    cycleLength: answers.cycleLength ?? undefined,
    bleedingLength: answers.bleedingLength ?? undefined,
    regularity: answers.cycleRegularity,
  };
}

export const currentContextId = ({ stretches }: Background): string =>
  stretches.at(-1)?.id ?? earlierStretch;

export const contextIdOn = ({ stretches }: Background, day: DateKey): string =>
  stretches.findLast(({ from }) => from <= day)?.id ?? earlierStretch;

function lifeStretches(contexts: ContextHistory): Stretch[] {
  const stretches: Stretch[] = [];
  for (const context of contexts) {
    const current = stretches.at(-1);
    if (context.id === current?.id) continue;
    if (isPregnancy(context)) {
      stretches.push({ id: context.id, from: context.effectiveFrom });
      continue;
    }
    const end = pregnancyEnd(context);
    if (current && end && (context.pregnancyExit || end >= current.from)) {
      stretches.push({ id: context.id, from: addDateDays(end, 1) });
    } else {
      // A mode that was chosen by mistake leaves the time before it whole.
      stretches.pop();
      const before = stretches.pop();
      stretches.push({ id: context.id, from: before?.from ?? beginning });
    }
  }
  return stretches;
}
