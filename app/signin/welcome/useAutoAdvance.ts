import { useEffect, useEffectEvent } from 'react';

const STAY = 4800;

type Pager = { page: number; count: number; width: number; held: boolean };

/** Turns to the next page after a while, starting anew whenever one of its inputs changes. */
export function useAutoAdvance(pager: Pager, show: (page: number) => void) {
  const { page, count, width, held } = pager;
  const turn = useEffectEvent(() => show((page + 1) % count));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page or width starts a new wait.
  useEffect(() => {
    if (held) return;
    const timer = setTimeout(() => turn(), STAY);
    return () => clearTimeout(timer);
  }, [page, width, held]);
}
