import { useEffect, useState } from 'react';

/** How many beads have their colour back after a refresh: one after the other, from day 1. */
export function useReveal(revealing: boolean, length: number): number {
  const [progress, setProgress] = useState({ revealing, count: length });
  // In the very frame in which it starts, so that the ring never flashes whole first.
  if (progress.revealing !== revealing) setProgress({ revealing, count: 0 });
  useEffect(() => {
    if (!revealing) return;
    const period = Math.max(10, Math.round(540 / length));
    const timer = setInterval(
      () => setProgress((now) => (now.count < length ? { ...now, count: now.count + 1 } : now)),
      period,
    );
    return () => clearInterval(timer);
  }, [revealing, length]);
  return revealing ? progress.count : length;
}
