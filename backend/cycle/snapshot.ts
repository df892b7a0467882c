import { ageOn } from 'domain/answers';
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
import { observeCycles, predictCycle } from 'domain/cycle/prediction';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { lifeOn } from 'domain/life/stage';
import { type Background, contextIdOn, currentContextId, isHormonalCycle } from './background';
import { type Journal, knownEstimate, periodStarts } from './journal';

/** The journal as she sees it today. */
export function cycleSnapshot(
  journal: Journal,
  background: Background,
  revision: number,
  today: DateKey,
): CycleSnapshot {
  const { days, confirmation, personalization } = journal;
  const contextId = currentContextId(background);
  const starts = periodStarts(journal, background);
  const cycles = daysByCycle(starts, days).map((cycle, index) => {
    const stretch = contextIdOn(background, starts[index] as DateKey);
    // Bleeding in or after a pregnancy is no part of the period before it.
    return cycle.filter((day) => contextIdOn(background, day) === stretch);
  });
  const episodes = starts.map((start, index) =>
    episodeOf(start, { days: cycles[index] ?? [], next: starts[index + 1] }, journal, background),
  );
  const isManual = personalization?.cycleMode === 'manual';
  const usualLength = (isManual && personalization.cycleLength) || background.cycleLength;
  const known = {
    today,
    contextId,
    inputRevision: revision,
    usualLength,
    episodes,
    noNewPeriod: confirmation,
    lifeStage: background.contexts.at(-1)?.lifeStage ?? 'natural',
    forecastEnabled: personalization?.forecastEnabled,
    selfReportedRegularity: background.regularity,
    forceManualLength: isManual,
  };
  const observed = observeCycles(known);
  const life = lifeOn({
    ...background,
    ...observed,
    ...observed.counts,
    today,
    pregnancies: background.blockedRanges,
    noNewPeriod: confirmation,
    age: ageOn(today, background.birthYearJalali),
  });
  const prediction = predictCycle(known, observed, life.stage);
  const { anchorStart, periodStart } = prediction;
  const firstEstimate = knownEstimate(journal, anchorStart);
  return {
    revision,
    life,
    prediction,
    initialPrediction: {
      periodStart: firstEstimate?.periodStart ?? periodStart,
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
  { days, next }: { days: DateKey[]; next: DateKey | undefined },
  { excluded, complete }: Journal,
  background: Background,
): CycleEpisode {
  return {
    start,
    // Of a period that has only begun nobody knows the end.
    end: !next && days.length === 1 ? undefined : days.at(-1),
    contextId: contextIdOn(background, start),
    excludedReason: isHormonalCycle(background, start, next)
      ? 'hormonal_method'
      : excluded.includes(start)
        ? 'user_marked_exception'
        : null,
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
    const hasPhases = excludedReason !== 'hormonal_method' && hasCalendarPhases(length);
    const fertile = hasPhases ? fertileDays(start, length) : null;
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
