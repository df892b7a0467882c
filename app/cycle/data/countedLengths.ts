import type { CycleSnapshot } from 'domain/api/cycle';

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
