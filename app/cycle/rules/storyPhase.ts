import type { StoryPhase } from 'domain/api/content';
import type { CyclePrediction } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';

/** The phase of a day as far as it is known. */
export function storyPhase(
  prediction: CyclePrediction | null | undefined,
  day: DateKey,
  periodDays: readonly DateKey[],
): StoryPhase | undefined {
  if (periodDays.includes(day)) return 'period';
  if (prediction?.phaseSource !== 'calendar') return undefined;
  const { ovulationDate, fertileWindow, pmsWindow } = prediction;
  const within = (range: { start: DateKey; end: DateKey } | null) =>
    range !== null && range.start <= day && day <= range.end;
  if (day === ovulationDate || within(fertileWindow)) return 'fertile';
  return within(pmsWindow) ? 'pms' : 'other';
}
