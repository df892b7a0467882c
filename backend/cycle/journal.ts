import type { CyclePersonalization } from 'domain/api/cycle';
import { isPeriodDateBlocked } from 'domain/cycle/pregnancy';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { ApiError } from '../http/errors';
import { type Background, contextIdOn, currentContextId } from './background';

/** What she recorded and chose. All lists of days ascend. */
export type Journal = {
  days: DateKey[];
  /** Those among the days that begin a period. */
  starts: DateKey[];
  /** Starts of the cycles that she left out of the estimates. */
  excluded: DateKey[];
  /** Starts from which to the next one she confirmed a whole cycle. */
  complete: DateKey[];
  confirmation?: { anchor: DateKey; through: DateKey };
  personalization?: CyclePersonalization;
  /** The next start as it was first estimated for the cycle that began on the anchor. */
  firstEstimate?: { anchor: DateKey; periodStart: DateKey };
  /** The last period of her onboarding answers that was taken over. */
  answeredStart?: DateKey;
  /** She has saved her days herself; until then an answer may replace them. */
  isHerOwn: boolean;
};

export const emptyJournal: Journal = {
  days: [],
  starts: [],
  excluded: [],
  complete: [],
  isHerOwn: false,
};

/** An answered start this close to a recorded one means the same period. */
const SAME_START_DAYS = 14;

export function withDays(journal: Journal, days: DateKey[], starts: DateKey[]): Journal {
  const sorted = starts.toSorted();
  const nextStart = (start: DateKey, all: DateKey[]) => all[all.indexOf(start) + 1];
  return {
    ...journal,
    days: days.toSorted(),
    starts: sorted,
    excluded: journal.excluded.filter((start) => sorted.includes(start)),
    // The confirmation was of this one interval.
    complete: journal.complete.filter(
      (start) =>
        sorted.includes(start) && nextStart(start, sorted) === nextStart(start, journal.starts),
    ),
  };
}
