import { tehranDateKey } from 'domain/dateKeys';
import { create } from 'zustand';
import { useAppStore } from '@/core/account/appStore';
import { report } from '@/core/loading/report';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { loadFonts } from '@/platform/fonts';
import { useAppUpdate } from '@/releases/appUpdateStore';
import { useAppLock } from '@/settings/lock/appLockStore';
import { loadLaterScreens } from './later';

/** What the first screen will wait for leaves together with the questions about her account. */
function askAhead() {
  useAppUpdate.getState().check();
  cycleJournalRepository.getSnapshot(tehranDateKey()).catch(() => {});
}

/** Whoever does not start on the Today of her cycle needs one of the other screens first. */
async function hydrateApp() {
  askAhead();
  await useAppStore.getState().hydrate();
  const { phase, experience } = useAppStore.getState();
  if (phase !== 'authenticated' || experience !== 'cycle') await loadLaterScreens();
}

/** The lock comes with the other screens, too. */
async function hydrateLock() {
  await useAppLock.getState().hydrate();
  if (useAppLock.getState().enabled) await loadLaterScreens();
}

type StartUp = {
  loaded: boolean;
  failed: boolean;
  /** Runs at the launch, and again as a whole when she retries. */
  run: () => Promise<void>;
};

/** Who she is, whether her phone is locked, and the typeface: nothing can be drawn before. */
export const useStartUp = create<StartUp>((set) => {
  let newest = 0;
  return {
    loaded: false,
    failed: false,
    async run() {
      newest += 1;
      const own = newest;
      set({ failed: false });
      const tasks = [hydrateApp(), hydrateLock(), loadFonts()];
      const end = await Promise.all(tasks).then(
        () => ({ loaded: true }),
        (failure) => {
          report(failure);
          return { failed: true };
        },
      );
      if (own === newest) set(end);
    },
  };
});
