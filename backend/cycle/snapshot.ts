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
import { expectedLength, observeCycles, predictCycle } from 'domain/cycle/prediction';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { meaningOf } from 'domain/life/meanings';
import { lifeOn } from 'domain/life/stage';
import { livedTimes, periodStarts, type Time, timeOn, timesOf } from 'domain/life/times';
import {
  type Background,
  contextIdOn,
  currentContextId,
  factsOf,
  foreignReason,
  pregnanciesIn,
} from './background';
import { type Journal, knownEstimate } from './journal';

/** The journal as she sees it today. */
export function cycleSnapshot(
  journal: Journal,
  background: Background,
  revision: number,
  today: DateKey,
): CycleSnapshot {
  const { days, confirmation, personalization } = journal;
  const { answers, contexts } = background;
  const facts = factsOf(journal, background, today);
  const times = livedTimes(facts);
  const contextId = currentContextId(times);
  const starts = periodStarts(facts, times);
  const cycles = daysByCycle(starts, days).map((cycle, index) => {
    const stretch = contextIdOn(times, starts[index] as DateKey);
    // Bleeding in or after a pregnancy is no part of the period before it.
    return cycle.filter(
      (day) =>
        contextIdOn(times, day) === stretch && timeOn(day, times)?.kind !== 'bleedingAfterTest',
    );
  });
  const episodes = starts.map((start, index): CycleEpisode => {
    const next = starts[index + 1];
    const bled = cycles[index] ?? [];
    const isLeftOut = journal.excluded.includes(start);
    return {
      start,
      // Of a period that has only begun nobody knows the end.
      end: !next && bled.length === 1 ? undefined : bled.at(-1),
      contextId: contextIdOn(times, start),
      excludedReason:
        foreignReason(times, background, start, next) ??
        (isLeftOut ? 'user_marked_exception' : null),
      intervalComplete: journal.complete.includes(start),
    };
  });
  const isManual = personalization?.cycleMode === 'manual';
  const usualLength =
    (isManual && personalization.cycleLength) || (answers.cycleLength ?? undefined);
  const known = {
    today,
    contextId,
    inputRevision: revision,
    usualLength,
    episodes,
    noNewPeriod: confirmation,
    lifeStage: timesOf(times, 'told').at(-1)?.lifeStage ?? 'natural',
    forecastEnabled: personalization?.forecastEnabled,
    selfReportedRegularity: answers.cycleRegularity,
    forceManualLength: isManual,
  };
  const observed = observeCycles(known);
  const life = lifeOn({
    ...facts,
    ...observed,
    ...observed.counts,
    times,
    context: contexts.at(-1),
    noNewPeriod: confirmation,
  });
  const meaning = meaningOf(life.stage);
  const prediction = predictCycle(known, observed, meaning);
  const { anchorStart, periodStart } = prediction;
  const firstEstimate = knownEstimate(journal, anchorStart);
  return {
    revision,
    life,
    times,
    prediction,
    initialPrediction: {
      periodStart: firstEstimate?.periodStart ?? periodStart,
    },
    history: cycleHistory(episodes, cycles, {
      prediction,
      contextId,
      times,
      hasCycles: meaning.hasCycles,
      usualLength: expectedLength(known),
    }),
    periodDays: days,
    episodes,
    usualLength,
    usualPeriodLength:
      (personalization?.periodMode === 'manual' && personalization.periodLength) ||
      (recordedPeriodLength(episodes, days, contextId) ?? answers.bleedingLength ?? undefined),
    personalization,
    lastConfirmationThrough:
      confirmation?.anchor === anchorStart ? confirmation.through : undefined,
    periodBlockedRanges: pregnanciesIn(times),
  };
}

/** Newest first. */
function cycleHistory(
  episodes: CycleEpisode[],
  cycles: DateKey[][],
  {
    prediction: { fertileWindow, generatedOn },
    contextId: currentContext,
    times,
    hasCycles,
    usualLength,
  }: {
    prediction: CyclePrediction;
    contextId: string;
    times: readonly Time[];
    hasCycles: boolean;
    usualLength?: number;
  },
): CycleHistoryItem[] {
  const unusual = new Set(unusualIntervals(episodes, usualLength));
  const isAfterYear = (day: DateKey) => timeOn(day, times)?.kind === 'yearWithoutRecord';
  const history = episodes.flatMap((episode, index): CycleHistoryItem[] => {
    const { start, contextId, excludedReason } = episode;
    const next = episodes[index + 1];
    // The time from a period to one after a pregnancy, or to bleeding after a year, is no cycle.
    if (contextId !== (next?.contextId ?? currentContext)) return [];
    if (next ? isAfterYear(next.start) : !hasCycles) return [];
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
