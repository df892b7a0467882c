import { useEffect } from 'react';
import { useAppStore } from '@/core/appStore';
import { isForeground, onForegroundChange } from '@/platform/foreground';
import { useAppLock } from './appLockStore';
import { LockPrompt } from './LockPrompt';

/** Whether the prompt covers the app now. */
export function useLockShown(): boolean {
  const locked = useAppLock((state) => state.enabled && state.locked);
  const phase = useAppStore((state) => state.phase);
  return locked && (phase === 'authenticated' || phase === 'needsOnboarding');
}

/** Stands over the whole app until the right PIN is in. */
export function AppLockGate() {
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
  return shown && <LockPrompt />;
}
