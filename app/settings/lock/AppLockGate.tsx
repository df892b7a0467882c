import { type ReactElement, useEffect } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { isForeground, onForegroundChange, useForeground } from '@/platform/foreground';
import { useAppLock } from './appLockStore';

/** Whether the prompt covers the app now. */
export function useLockShown(): boolean {
  const locked = useAppLock((state) => state.enabled && state.locked);
  const phase = useAppStore((state) => state.phase);
  return locked && (phase === 'authenticated' || phase === 'needsOnboarding');
}

/**
 * Whether nothing of the app may be drawn. A phone returns with what stood there when she left, and
 * the app hears of it only afterwards: too late for a lock whose delay ran out meanwhile.
 */
export function useUndrawn(): boolean {
  const guarded = useAppLock((state) => state.enabled);
  const isHere = useForeground();
  return useLockShown() || (guarded && !isHere);
}

/** Holds the prompt over the whole app until the right PIN is in. */
export function AppLockGate({ children }: { children: ReactElement }) {
  const shown = useLockShown();
  useEffect(() => {
    // A phone may take the screens away and keep the rest. They are back too late to hear of her return.
    if (isForeground()) useAppLock.getState().resume();
    return onForegroundChange((active) => {
      const { delay, resume, leave } = useAppLock.getState();
      if (!active) leave();
      // The phone returns with the last picture it drew: an immediate lock has to be on it already.
      if (active || delay === 'immediate') resume();
    });
  }, []);
  return shown && children;
}
