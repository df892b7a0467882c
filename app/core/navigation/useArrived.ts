import { useEffect, useState } from 'react';

/** Within this time, a phone takes two taps for a double one. */
const DOUBLE_TAP_MS = 300;

/**
 * False while a page has only just come: the second half of a double tap was meant for the page
 * before, and would answer this one unseen.
 */
export function useArrived(page = ''): boolean {
  const [arrived, setArrived] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setArrived(page), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [page]);
  return arrived === page;
}
