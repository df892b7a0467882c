import { useEffect, useId, useLayoutEffect, useRef } from 'react';

/** Longer than any wheel turns; one that never says that it rests keeps nobody waiting for good. */
const LONGEST_TURN_MS = 3000;

const turning = new Set<string>();
let waiting: (() => void) | undefined;

function goOn() {
  const act = waiting;
  waiting = undefined;
  act?.();
}

/** Says of a wheel whether it turns. */
export function useTurning(turns: boolean) {
  const wheel = useId();
  useEffect(() => {
    if (turns) turning.add(wheel);
    else if (turning.delete(wheel) && turning.size === 0) goOn();
  }, [wheel, turns]);
  useEffect(
    () => () => {
      turning.delete(wheel);
      // She has left the page: what she asked of it is not to happen on the next one.
      waiting = undefined;
    },
    [wheel],
  );
}

/**
 * For the button beside a wheel. A flicked wheel has its answer only once it rests: until then the
 * press waits, and then does what the button does with that answer.
 */
export function useOnceWheelsRest(act: () => void): () => void {
  const newest = useRef(act);
  useLayoutEffect(() => {
    newest.current = act;
  });
  return () => {
    if (turning.size === 0) return act();
    const mine = () => newest.current();
    waiting = mine;
    setTimeout(() => waiting === mine && goOn(), LONGEST_TURN_MS);
  };
}
