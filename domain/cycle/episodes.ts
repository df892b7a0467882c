import type { CycleEpisode } from '../api/cycle';
import { type DateKey, daysBetween, distinctDays } from '../dateKeys';

export function sortedByStart(episodes: readonly CycleEpisode[]): readonly CycleEpisode[] {
  const isSorted = episodes.every(
    ({ start }, index) => index === 0 || (episodes[index - 1] as CycleEpisode).start <= start,
  );
  return isSorted ? episodes : [...episodes].sort((a, b) => (a.start < b.start ? -1 : 1));
}

/**
 * For each start, in the order given, the recorded days from it to the day before the next start.
 * Starts must ascend; days before the first one belong to no cycle.
 */
export function daysByCycle(
  starts: readonly DateKey[],
  periodDays: readonly DateKey[],
): DateKey[][] {
  const cycles: DateKey[][] = starts.map(() => []);
  let next = 0;
  for (const day of distinctDays(periodDays)) {
    while (next < starts.length && (starts[next] as DateKey) <= day) next += 1;
    cycles[next - 1]?.push(day);
  }
  return cycles;
}

/**
 * How long her periods usually are, from the latest completed cycles of the context. Only cycles
 * whose days were recorded in one unbroken run from the start can tell.
 */
export function recordedPeriodLength(
  episodes: readonly CycleEpisode[],
  periodDays: readonly DateKey[],
  contextId: string,
): number | undefined {
  const sorted = sortedByStart(episodes);
  const days = daysByCycle(
    sorted.map(({ start }) => start),
    periodDays,
  );
  const lengths = sorted.flatMap((episode, index) => {
    const run = days[index] ?? [];
    const isCompleted =
      episode.contextId === contextId && sorted[index + 1]?.contextId === contextId;
    const length = periodLength(episode.start, run);
    return isCompleted && !episode.excludedReason && length !== null ? [length] : [];
  });
  const latest = lengths.slice(-6);
  if (latest.length === 0) return undefined;
  return Math.round(latest.reduce((sum, length) => sum + length, 0) / latest.length);
}

/** Of one period, from its recorded days: only an unbroken run of several from the start tells. */
export function periodLength(start: DateKey, days: readonly DateKey[]): number | null {
  const last = days.at(-1);
  if (last === undefined || days.length < 2 || days[0] !== start) return null;
  return daysBetween(start, last) === days.length - 1 ? days.length : null;
}
