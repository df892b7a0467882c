import type {
  CycleEpisode,
  CycleHistoryItem,
  CyclePrediction,
  CycleSnapshot,
  DateRange,
} from 'domain/api/cycle';
import { daysByCycle, periodLength, recordedPeriodLength } from 'domain/cycle/episodes';
import { unusualIntervals } from 'domain/cycle/intervals';
import { fertileDays, hasCalendarPhases } from 'domain/cycle/phases';
import { predictCycle } from 'domain/cycle/prediction';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { type Background, contextIdOn, currentContextId } from './background';
import type { Journal } from './journal';

/** The journal as she sees it today. */
export function cycleSnapshot(
  journal: Journal,
  background: Background,
  revision: number,
  today: DateKey,
): CycleSnapshot {
  const { days, confirmation, personalization, firstEstimate } = journal;
  const contextId = currentContextId(background);
  const cycles = daysByCycle(journal.starts, days);
  const episodes = journal.starts.map((start, index) =>
    episodeOf(start, cycles[index] ?? [], index === cycles.length - 1, journal, background),
  );
  const isManual = personalization?.cycleMode === 'manual';
  const usualLength = (isManual && personalization.cycleLength) || background.cycleLength;
  const prediction = predictCycle({
    today,
    contextId,
    inputRevision: revision,
    usualLength,
    episodes,
    noNewPeriod: confirmation,
    lifeStage: background.lifeStage,
    forecastEnabled: personalization?.forecastEnabled,
    selfReportedRegularity: background.regularity,
    forceManualLength: isManual,
  });
  const { anchorStart, periodStart } = prediction;
  return {
    revision,
    prediction,
    initialPrediction: {
      periodStart: firstEstimate?.anchor === anchorStart ? firstEstimate.periodStart : periodStart,
    },
    history: cycleHistory(episodes, cycles, { prediction, contextId, usualLength }),
    periodDays: days,
    episodes,
    usualLength,
    usualPeriodLength:
      (personalization?.periodMode === 'manual' && personalization.periodLength) ||
      (recordedPeriodLength(episodes, days, contextId) ?? background.bleedingLength),
    personalization,
    lastConfirmationThrough:
      confirmation?.anchor === anchorStart ? confirmation.through : undefined,
    periodBlockedRanges: background.blockedRanges,
  };
}

function episodeOf(
  start: DateKey,
  days: DateKey[],
  isNewest: boolean,
  { excluded, complete }: Journal,
  background: Background,
): CycleEpisode {
  return {
    start,
    // Of a period that has only begun nobody knows the end.
    end: isNewest && days.length === 1 ? undefined : days.at(-1),
    contextId: contextIdOn(background, start),
    excludedReason: excluded.includes(start) ? 'user_marked_exception' : null,
    intervalComplete: complete.includes(start),
  };
}

/** Newest first. */
function cycleHistory(
  episodes: CycleEpisode[],
  cycles: DateKey[][],
  {
    prediction: { fertileWindow, generatedOn },
    contextId: currentContext,
    usualLength,
  }: { prediction: CyclePrediction; contextId: string; usualLength?: number },
): CycleHistoryItem[] {
  const unusual = new Set(unusualIntervals(episodes, usualLength));
  const history = episodes.flatMap((episode, index): CycleHistoryItem[] => {
    const { start, contextId, excludedReason } = episode;
    const next = episodes[index + 1];
    // The time from a period to one after a pregnancy is no cycle.
    if (contextId !== (next?.contextId ?? currentContext)) return [];
    const days = cycles[index] ?? [];
    const period = { periodDays: days.length, periodLength: periodLength(start, days) };
    if (!next) {
      const elapsed = daysBetween(start, generatedOn) + 1;
      return [
        {
          start,
          current: true,
          elapsed,
          ...period,
          nextPeriod: null,
          ...fertileSpan(fertileWindow),
        },
      ];
    }
    const length = daysBetween(start, next.start);
    const fertile = hasCalendarPhases(length) ? fertileDays(start, length) : null;
    return [
      {
        start,
        current: false,
        length,
        ...period,
        nextPeriod: next.start,
        leftOut: excludedReason ?? (unusual.has(start) ? 'unusual_interval' : null),
        ...fertileSpan(fertile),
      },
    ];
  });
  return history.reverse();
}

const fertileSpan = (fertile: DateRange | null) => ({
  fertileFrom: fertile?.start,
  fertileTo: fertile?.end,
});
