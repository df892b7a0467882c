/*
 * Keeps what the app knows about newer releases and offers the actions on it. A check reads this
 * install's preferences, sends its share and build to the server, and leaves either a snapshot or
 * a sentence about the failure. Banner and page draw from that state, and opening a release goes
 * through a forced check first. Preferences live in memory once loaded and are written to storage
 * after a change.
 */
import type { AppReleaseSnapshot } from 'domain/api/releases';
import { create } from 'zustand';
import { appUpdateDevice } from '@/core/backend/appDevice';
import { contactAddress, serverAddress } from '@/core/backend/buildSettings';
import { report } from '@/core/loading/report';
import { singleFlight } from '@/core/loading/singleFlight';
import { createAppReleaseRepository } from './releaseRepository';
import { type AppUpdatePreferences, loadPreferences, storePreferences } from './updatePreferences';

export const CHECK_INTERVAL = 15 * 60_000;
const DISMISSAL = 3 * 24 * 60 * 60_000;

type AppUpdateState = {
  /** The last answer; none before the first check and after a failed one. */
  snapshot: AppReleaseSnapshot | null;
  busy: boolean;
  error: string | null;
  /**
   * Also set when the support page does not open. A new attempt to open or a successful check
   * clears it; a failed check leaves it standing.
   */
  openError: string | null;
  opening: boolean;
  /**
   * Null until the first check has loaded them. Nothing can be put off before that.
   */
  preferences: AppUpdatePreferences | null;
  /** When the last check ended, successfully or not; 0 before any has. */
  checkedAt: number;
  /** How far a correction of the app's code has come. */
  ota: 'idle' | 'checking' | 'unavailable' | 'current' | 'downloaded' | 'error';
};

type AppUpdateActions = {
  /** Asks for a newer release, at most every quarter of an hour unless forced. */
  check: (forced?: boolean) => Promise<void>;
  /** Puts an optional release off. */
  dismiss: () => Promise<void>;
  /** Leads to the release's page, after a last look whether it is still offered. */
  open: () => Promise<void>;
  support: () => Promise<void>;
  checkOta: () => Promise<void>;
};

const repository = createAppReleaseRepository(serverAddress);

export const offeredRelease = ({ snapshot }: Pick<AppUpdateState, 'snapshot'>) =>
  snapshot?.status === 'optional' || snapshot?.status === 'required' ? snapshot.release : null;

export function optionalUpdateVisible(
  { snapshot, preferences }: Pick<AppUpdateState, 'snapshot' | 'preferences'>,
  now = Date.now(),
): boolean {
  if (snapshot?.status !== 'optional' || !snapshot.release) return false;
  // Without preferences the first half is already true, so the second is read just when they
  // exist. If `r1` was put off, `r2` shows at once, and `r1` again from `dismissedUntil` on.
  return preferences?.dismissedId !== snapshot.release.id || preferences.dismissedUntil <= now;
}

/** What is known about newer builds of the app. Its actions never fail: they leave a sentence. */
export const useAppUpdate = create<AppUpdateState & AppUpdateActions>((set, get) => {
  async function heldPreferences(): Promise<AppUpdatePreferences> {
    const held = get().preferences;
    if (held) return held;
    const preferences = await loadPreferences();
    set({ preferences });
    // Written back at once, because the share may just have been drawn: otherwise the next launch
    // could draw another. A failed write is reported in `storePreferences` and does not fail the
    // check.
    await storePreferences(preferences);
    return preferences;
  }

  const runCheck = singleFlight(async () => {
    set({ busy: true, error: null });
    try {
      const { cohort } = await heldPreferences();
      const { platform, channel, build } = appUpdateDevice;
      const snapshot = await repository.check({ platform, channel, build, cohort });
      set({ snapshot, openError: null });
    } catch (failure) {
      report(failure);
      // The old snapshot goes too, so a verdict from before, even a required update, does not
      // outlast a failed check.
      set({
        snapshot: null,
        error: 'بررسی نسخه انجام نشد. اتصال اینترنت را بررسی کن و دوباره تلاش کن.',
      });
    }
    // Failures count as well: after one, a plain check waits the quarter of an hour like any
    // other.
    set({ checkedAt: Date.now(), busy: false });
  });

  return {
    snapshot: null,
    busy: false,
    error: null,
    openError: null,
    opening: false,
    preferences: null,
    checkedAt: 0,
    ota: 'idle',

    async check(forced = false) {
      const { busy, checkedAt } = get();
      // While a check runs, a plain call joins it, so that its caller waits for the answer too.
      // With `checkedAt` at 0 the first call is always due.
      if (forced || busy || Date.now() - checkedAt >= CHECK_INTERVAL) await runCheck();
    },

    async dismiss() {
      const { snapshot, preferences } = get();
      if (!preferences || snapshot?.status !== 'optional' || !snapshot.release) return;
      const changed = {
        ...preferences,
        dismissedId: snapshot.release.id,
        dismissedUntil: Date.now() + DISMISSAL,
      };
      // The state changes before the storage does, so the banner goes without waiting for the
      // write.
      set({ preferences: changed });
      await storePreferences(changed);
    },

    async open() {
      if (get().opening) return;
      set({ opening: true, openError: null });
      await get().check(true);
      // Read anew after the check, which may have replaced or withdrawn the release. If it failed
      // there is none, and nothing is opened.
      const release = offeredRelease(get());
      try {
        if (release) await appUpdateDevice.open(release);
      } catch (failure) {
        report(failure);
        set({ openError: 'فروشگاه باز نشد. دوباره تلاش کن یا از پشتیبانی کمک بگیر.' });
      }
      set({ opening: false });
    },

    async support() {
      try {
        await appUpdateDevice.support();
      } catch (failure) {
        report(failure);
        const address = contactAddress.replace(/^https?:\/\//, '');
        set({ openError: `صفحه پشتیبانی باز نشد. نشانی ${address} را در مرورگر باز کن.` });
      }
    },

    async checkOta() {
      if (get().ota === 'checking') return;
      set({ ota: 'checking' });
      // A rejected download becomes a state of its own. Left at `checking`, the guard above would
      // turn away each later attempt.
      set({ ota: await appUpdateDevice.downloadOta().catch(() => 'error' as const) });
    },
  };
});
