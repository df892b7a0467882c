import type {
  ConfirmNoNewPeriodRequest,
  CyclePersonalization,
  SaveJournalRequest,
  UpdateEpisodeRequest,
} from 'domain/api/cycle';
import { cyclePersonalization } from 'domain/cycle/personalization';
import { isPeriodDateBlocked } from 'domain/cycle/pregnancy';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { bleedsOf, periodStarts, type Time } from 'domain/life/times';
import { ApiError } from '../http/errors';
import { contextIdOn, currentContextId, pregnanciesIn } from './background';

/** What she recorded and chose. All lists of days ascend. */
export type Journal = {
  days: DateKey[];
  /** Those among the days that she sees as the first of a period. */
  starts: DateKey[];
  /** Starts of the cycles that she left out of the estimates. */
  excluded: DateKey[];
  /** Starts from which to the next one she confirmed a whole cycle. */
  complete: DateKey[];
  confirmation?: { anchor: DateKey; through: DateKey };
  personalization?: CyclePersonalization;
  /** The next start as it was first estimated for the cycle that began on the anchor. */
  firstEstimate?: FirstEstimate;
  /** That of the cycle before, which goes on when she takes the newest period back. */
  earlierEstimate?: FirstEstimate;
  /** The last period of her onboarding answers that was taken over. */
  answeredStart?: DateKey;
  /** She has saved her days herself; until then a new answer replaces the one before. */
  isHerOwn: boolean;
};

type FirstEstimate = { anchor: DateKey; periodStart: DateKey };

export const emptyJournal: Journal = {
  days: [],
  starts: [],
  excluded: [],
  complete: [],
  isHerOwn: false,
};

/** An answered start this close to a recorded one means the same period. */
const SAME_START_DAYS = 14;

export function saveDays(
  journal: Journal,
  { days, starts }: Pick<SaveJournalRequest, 'days' | 'starts'>,
  times: readonly Time[],
  today: DateKey,
): Journal {
  const given = new Set(days);
  const isSound =
    given.size === days.length &&
    new Set(starts).size === starts.length &&
    days.every((day) => day <= today) &&
    starts.every((start) => given.has(start));
  if (!isSound) throw new ApiError(400, 'INVALID_JOURNAL');
  const isRefused = (day: DateKey) =>
    isPeriodDateBlocked(day, pregnanciesIn(times)) && !journal.days.includes(day);
  if (days.some(isRefused)) throw new ApiError(422, 'PERIOD_DURING_PREGNANCY');
  // A phone doesn't know of starts that are none at the moment, since they come from a pregnancy.
  const shown = periodStarts(journal, times);
  const begins = new Set(bleedsOf(days.toSorted()).map(({ start }) => start));
  const hidden = journal.starts.filter((start) => begins.has(start) && !shown.includes(start));
  return { ...withDays(journal, days, [...new Set([...starts, ...hidden])]), isHerOwn: true };
}

/** Takes over the last period that she named in her answers, as its first day. */
export function applyAnsweredStart(
  journal: Journal,
  start: DateKey,
  times: readonly Time[],
): Journal {
  const isReplaced = (day: DateKey) =>
    !journal.isHerOwn &&
    day === journal.answeredStart &&
    contextIdOn(times, day) === currentContextId(times);
  const days = journal.days.filter((day) => !isReplaced(day));
  const starts = journal.starts.filter((day) => !isReplaced(day));
  const isKnown =
    days.includes(start) ||
    starts.some((recorded) => Math.abs(daysBetween(recorded, start)) <= SAME_START_DAYS);
  return {
    ...(isKnown ? journal : withDays(journal, [...days, start], [...starts, start])),
    answeredStart: start,
  };
}

export function withoutAnsweredStart({ answeredStart, ...journal }: Journal): Journal {
  const isOther = (day: DateKey) => day !== answeredStart;
  return withDays(journal, journal.days.filter(isOther), journal.starts.filter(isOther));
}

export function confirmNoNewPeriod(
  journal: Journal,
  { anchor, through }: Pick<ConfirmNoNewPeriodRequest, 'anchor' | 'through'>,
  times: readonly Time[],
  today: DateKey,
): Journal {
  const isSound = anchor === currentAnchor(journal, times) && anchor <= through && through <= today;
  if (!isSound) throw new ApiError(400, 'INVALID_CONFIRMATION');
  return { ...journal, confirmation: { anchor, through } };
}

export function updateEpisode(
  journal: Journal,
  start: DateKey,
  { intervalComplete, excludedReason }: UpdateEpisodeRequest,
  times: readonly Time[],
): Journal {
  if (!periodStarts(journal, times).includes(start)) throw new ApiError(404, 'EPISODE_NOT_FOUND');
  const marked = (starts: DateKey[], isMarked: boolean) => {
    const others = starts.filter((other) => other !== start);
    return isMarked ? [...others, start].sort() : others;
  };
  return intervalComplete === undefined
    ? { ...journal, excluded: marked(journal.excluded, excludedReason !== null) }
    : { ...journal, complete: marked(journal.complete, intervalComplete) };
}

/** Her own length counts from now on, whatever was recorded. */
export function setCycleLength(journal: Journal, cycleLength: number): Journal {
  const chosen = cyclePersonalization(journal);
  return { ...journal, personalization: { ...chosen, cycleMode: 'manual', cycleLength } };
}

/** First day of the current cycle. */
function currentAnchor(journal: Journal, times: readonly Time[]): DateKey | undefined {
  const current = currentContextId(times);
  return periodStarts(journal, times).findLast((start) => contextIdOn(times, start) === current);
}

/** The next start as it was first estimated for the cycle that began on the anchor. */
export const knownEstimate = (
  { firstEstimate, earlierEstimate }: Journal,
  anchor: DateKey | null,
): FirstEstimate | undefined =>
  [firstEstimate, earlierEstimate].find((estimate) => estimate?.anchor === anchor);

export function rememberEstimate(journal: Journal, first: FirstEstimate): Journal {
  const earlierEstimate = [journal.firstEstimate, journal.earlierEstimate].find(
    (estimate) =>
      estimate && estimate.anchor < first.anchor && journal.starts.includes(estimate.anchor),
  );
  return { ...journal, firstEstimate: first, earlierEstimate };
}

function withDays(journal: Journal, days: DateKey[], starts: DateKey[]): Journal {
  const before = nextStarts(journal.starts);
  const now = nextStarts(starts);
  // A time that she called one without a period is none once she finds one in it.
  const isParted = (start: DateKey) => {
    const next = before.get(start);
    const isNew = next !== undefined && now.has(next) && now.get(start) !== next;
    return isNew && journal.complete.includes(start);
  };
  return {
    ...journal,
    days: days.toSorted(),
    starts: starts.toSorted(),
    excluded: journal.excluded.filter((start) => now.has(start) && !isParted(start)),
    // The confirmation was of this one interval.
    complete: journal.complete.filter(
      (start) => now.has(start) && now.get(start) === before.get(start),
    ),
  };
}

function nextStarts(starts: DateKey[]): Map<DateKey, DateKey | undefined> {
  const sorted = starts.toSorted();
  return new Map(sorted.map((start, index) => [start, sorted[index + 1]]));
}
