import { useEffect, useState } from 'react';
import { useAppStore } from '@/core/appStore';
import { loadFonts } from '@/platform/fonts';
import { useAppLock } from '@/settings/lock/appLockStore';
import { loadLaterScreens } from './later';

/** Whoever does not start on the Today of her cycle needs one of the other screens first. */
async function hydrateApp() {
  await useAppStore.getState().hydrate();
  const { phase, experience } = useAppStore.getState();
  if (phase !== 'authenticated' || experience !== 'cycle') await loadLaterScreens();
}

/** What must be there before the first screen can be drawn, with a retry of all of it. */
export function useStartUp() {
  const [attempt, setAttempt] = useState(0);
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt runs the tasks anew
  useEffect(() => {
    let superseded = false;
    Promise.all([hydrateApp(), useAppLock.getState().hydrate(), loadFonts()]).then(
      () => superseded || setLoaded(true),
      () => superseded || setFailed(true),
    );
    return () => {
      superseded = true;
    };
  }, [attempt]);
  const retry = () => {
    setFailed(false);
    setAttempt(attempt + 1);
  };
  return { loaded, failed, retry };
}
