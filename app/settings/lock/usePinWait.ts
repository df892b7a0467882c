import { useEffect, useState } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useAppLock } from './appLockStore';

/** How much longer no PIN is taken, in ms; drawn anew with every second. */
export function usePinWait(): number {
  const cooldownUntil = useAppLock((state) => state.cooldownUntil);
  const [now, setNow] = useState(steadyNow);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a wait that begins is shown at once.
  useEffect(() => {
    const tick = () => {
      useAppLock.getState().waitLeft();
      setNow(steadyNow());
    };
    tick();
    const clock = setInterval(tick, 1000);
    return () => clearInterval(clock);
  }, [cooldownUntil]);
  return Math.max(0, cooldownUntil - now);
}
