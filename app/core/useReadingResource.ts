import { useEffect, useReducer, useState } from 'react';

export type ResourceState<Data> = {
  data: Data | undefined;
  /** Nothing to show yet. */
  loading: boolean;
  error: boolean;
  /** The data on screen is being fetched anew. */
  refreshing: boolean;
  /** Stays the same function, so that effects may depend on it. */
  retry: () => void;
};

type Settled<Data> = { loader: unknown; attempt: number; result: { data: Data } | undefined };

const BEFORE_THE_FIRST = -1;

/**
 * Loads what a screen shows. The loader's identity says what is loaded: it has to stay the same
 * function until something else is wanted, or the screen loads without end. What is held from
 * before stands from the start, while it is loaded anew.
 */
export function useReadingResource<Data>(
  loader: () => Promise<Data>,
  heldData?: () => Data | undefined,
): ResourceState<Data> {
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [settled, setSettled] = useState<Settled<Data> | undefined>(() => {
    const data = heldData?.();
    return data && { loader, attempt: BEFORE_THE_FIRST, result: { data } };
  });

  useEffect(() => {
    let replaced = false;
    const settle = (result: Settled<Data>['result']) => {
      if (!replaced) setSettled({ loader, attempt, result });
    };
    // Through a promise, so that a loader that throws at once counts as a failed load.
    Promise.resolve()
      .then(loader)
      .then(
        (data) => settle({ data }),
        () => settle(undefined),
      );
    return () => {
      replaced = true;
    };
  }, [loader, attempt]);

  const own = settled?.loader === loader ? settled : undefined;
  const running = own?.attempt !== attempt;
  const known = own?.result !== undefined;
  return {
    data: own?.result?.data,
    loading: running && !known,
    error: !running && !known,
    refreshing: running && known,
    retry,
  };
}
