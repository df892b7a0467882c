/*
 * Reads the cycle and period lengths from the snapshot, each by its own rule, and leaves undefined
 * a cycle length that nothing supports yet.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import { recordedPeriodLength } from 'domain/cycle/episodes';
import { countedLengths, usualCycleLength } from '@/cycle/data/countedLengths';

/** In days, by question, where her record or her settings have outgrown her first guess. */
export function recordedLengths(cycle: CycleSnapshot): Record<string, number | undefined> {
  const { episodes, periodDays, personalization, usualPeriodLength } = cycle;
  // A manual setting is enough by itself; otherwise at least one counted cycle is needed.
  const isCycleKnown =
    personalization?.cycleMode === 'manual' || countedLengths(cycle).lengths.length > 0;
  return {
    'cycle-length': isCycleKnown ? usualCycleLength(cycle) : undefined,
    'period-length':
      personalization?.periodMode === 'manual'
        ? usualPeriodLength
        : recordedPeriodLength(episodes, periodDays, episodes.at(-1)?.contextId ?? ''),
  };
}
