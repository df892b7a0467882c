import type { Account, OnboardingRecord } from 'domain/api/account';
import { create } from 'zustand';
import type { AccountRepository } from '../backend/accountRepository';
import { accountRepository, hasApiSession } from '../backend/session';
import { failureCode } from '../loading/failureCode';
import { accountError } from './accountError';

type AccountState = {
  /** A session was stored when the account was last looked for. */
  connected: boolean;
  /** The server keeps answers about her health. */
  healthAvailable: boolean;
  account: Account | undefined;
  onboarding: OnboardingRecord | undefined;
  status: 'idle' | 'loading' | 'success' | 'error';
  /** A change is being written. */
  busy: boolean;
  /** The last failure in her words. */
  error: string | undefined;
};

type AccountActions = {
  load: () => Promise<void>;
  /** Runs one change at a time and reads the account anew; gives what the change gave. */
  write: <Result>(
    change: (repository: AccountRepository, account: Account) => Promise<Result>,
  ) => Promise<Result>;
  clear: () => void;
};

const signedOut: AccountState = {
  connected: false,
  healthAvailable: false,
  account: undefined,
  onboarding: undefined,
  status: 'idle',
  busy: false,
  error: undefined,
};

/** None on a server that keeps no answers about health. */
async function readOnboarding(): Promise<OnboardingRecord | undefined> {
  try {
    return await accountRepository.getOnboarding();
  } catch (error) {
    if (failureCode(error) === 'HEALTH_DATA_DISABLED') return undefined;
    throw error;
  }
}

/** The app's one copy of what the back end knows about the signed-in user. */
export const useAccountStore = create<AccountState & AccountActions>((set, get) => {
  // Replies may come back in any order: one that was overtaken changes nothing any more.
  let clears = 0;
  let newestRead = 0;

  return {
    ...signedOut,

    async load() {
      newestRead += 1;
      const own = newestRead;
      const signedIn = await hasApiSession();
      if (own !== newestRead) return;
      if (!signedIn) {
        get().clear();
        return;
      }
      set({ connected: true, status: 'loading', error: undefined });
      // All three leave together: on a mobile network each further round costs her a third of a
      // second, at every start and after every change.
      const answers = readOnboarding();
      answers.catch(() => {});
      try {
        const [account, { healthDataMode }] = await Promise.all([
          accountRepository.getAccount(),
          accountRepository.getConfiguration(),
        ]);
        const healthAvailable = healthDataMode === 'real';
        const onboarding = healthAvailable ? await answers : undefined;
        if (own === newestRead) set({ account, onboarding, healthAvailable, status: 'success' });
      } catch (error) {
        if (own === newestRead) set({ status: 'error', error: accountError(error) });
        throw error;
      }
    },

    async write(change) {
      const { account, busy, connected, status } = get();
      if (busy) throw new Error('WRITE_IN_PROGRESS');
      if (!account || !connected) throw new Error('AUTH_NOT_CONNECTED');
      const begun = clears;
      newestRead += 1;
      // A read that this change overtakes will not report its end.
      set({ busy: true, error: undefined, status: status === 'loading' ? 'success' : status });
      try {
        const result = await change(accountRepository, account);
        if (clears !== begun) throw new Error('AUTH_CANCELLED');
        await get().load();
        return result;
      } catch (error) {
        if (clears === begun) set({ error: accountError(error) });
        throw error;
      } finally {
        if (clears === begun) set({ busy: false });
      }
    },

    clear() {
      clears += 1;
      newestRead += 1;
      set(signedOut);
    },
  };
});

/** Whether the signed-in account only follows somebody else's. */
export const useIsCompanion = () => useAccountStore(({ account }) => account?.usage === 'partner');
