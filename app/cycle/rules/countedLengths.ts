import type { CycleSnapshot } from 'domain/api/cycle';
import { usualOf } from 'domain/cycle/intervals';

/**
 * Lengths of her cycles that count, newest last; those before a pregnancy stand in until there are
 * new ones.
 */
export function countedLengths({ prediction, history }: CycleSnapshot) {
  const { observedLengths } = prediction;
  if (observedLengths.length > 0) return { lengths: observedLengths, isBeforePregnancy: false };
  const lengths = history.flatMap((cycle) =>
    cycle.current || cycle.leftOut ? [] : [cycle.length],
  );
  return { lengths: lengths.reverse(), isBeforePregnancy: lengths.length > 0 };
}

/** What the forecast reckons with or, while there is none, what it would. */
export function usualCycleLength(snapshot: CycleSnapshot): number | undefined {
  const { prediction, personalization, usualLength } = snapshot;
  if (prediction.estimatedLength) return prediction.estimatedLength;
  const { lengths } = countedLengths(snapshot);
  const isManual = personalization?.cycleMode === 'manual';
  return lengths.length > 0 && !isManual ? usualOf(lengths) : usualLength;
}
