import { tehranDateKey } from 'domain/dateKeys';
import { useAppStore } from '@/core/appStore';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { loadFonts } from '@/platform/fonts';
import { useAppLock } from '@/settings/lock/appLockStore';
import { loadLaterScreens } from './later';
import { useAppUpdate } from './releases/appUpdateStore';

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

/** Who she is, whether her phone is locked, and the typeface. */
export const startUp = () =>
  Promise.all([hydrateApp(), useAppLock.getState().hydrate(), loadFonts()]);
