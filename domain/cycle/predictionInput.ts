import type { CycleEpisode } from '../api/cycle';
import { type DateKey, dateNumber } from '../dateKeys';
import { sortedByStart } from './episodes';

export type CyclePredictionInput = {
  today: DateKey;
  contextId: string;
  inputRevision: number;
  /** Her own cycle length, in days. */
  usualLength?: number;
  /** Every recorded period, of all contexts, in any order. */
  episodes: readonly CycleEpisode[];
  /** Her latest confirmation that no new period has started. */
  noNewPeriod?: { anchor: DateKey; through: DateKey };
  /** As she told it; only "natural" is forecast. */
  lifeStage: string;
  forecastEnabled?: boolean;
  selfReportedRegularity?: string;
  /** She chose to enter her cycle length by hand. */
  forceManualLength?: boolean;
};

/** A bad journal would give a plausible, wrong forecast: refuse it, naming what is wrong. */
export function checkInput(input: CyclePredictionInput): void {
  const { today, usualLength, noNewPeriod } = input;
  dateNumber(today);
  check(input.contextId !== '' && isWhole(input.inputRevision, 0), 'INVALID_CONTEXT');
  check(usualLength === undefined || isWhole(usualLength, 1, 365), 'INVALID_USUAL_LENGTH');
  checkEpisodes(input.episodes, today);
  if (noNewPeriod) {
    dateNumber(noNewPeriod.anchor);
    dateNumber(noNewPeriod.through);
    const isInOrder = noNewPeriod.anchor <= noNewPeriod.through && noNewPeriod.through <= today;
    check(isInOrder, 'INVALID_CONFIRMATION');
  }
}

function checkEpisodes(episodes: readonly CycleEpisode[], today: DateKey): void {
  const sorted = sortedByStart(episodes);
  sorted.forEach(({ start, end, contextId }, index) => {
    dateNumber(start);
    const isRepeated = sorted[index - 1]?.start === start;
    check(contextId !== '' && start <= today && !isRepeated, 'INVALID_EPISODE');
    if (end === undefined) return;
    dateNumber(end);
    const next = sorted[index + 1];
    const isInOrder = start <= end && end <= today && (!next || end < next.start);
    check(isInOrder, 'OVERLAPPING_EPISODE');
  });
}

function isWhole(value: number, least: number, most = Number.MAX_SAFE_INTEGER): boolean {
  return Number.isInteger(value) && value >= least && value <= most;
}

function check(holds: boolean, code: string): void {
  if (!holds) throw new Error(code);
}
