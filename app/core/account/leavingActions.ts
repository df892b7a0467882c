import { defaultCommunityProfile } from 'domain/community';
import { deleteItem } from '@/platform/secureStore';
import { useAccountStore } from '../accountStore';
import type { AppActionsOf } from '../appStore';
import { accountRepository, authRepository } from '../session';
import { EXPERIENCE_KEY, unknownHealth } from './appState';
import { forgetHealthData, forgetUser } from './forgetting';

export type LeavingActions = {
  /** Ends the session and forgets all that is hers. When the back end refuses, she stays signed in. */
  logout: () => Promise<void>;
  /** Deletes her health data everywhere and begins again with onboarding. */
  resetHealthData: () => Promise<void>;
};

// Once the back end has agreed there is no way back: whatever fails on the phone, the rest goes on.
export const leavingActions: AppActionsOf<LeavingActions> = (set, get) => ({
  async logout() {
    await authRepository.logout();
    useAccountStore.getState().clear();
    await forgetUser();
    await deleteItem(EXPERIENCE_KEY).catch(() => {});
    set({
      ...unknownHealth,
      phase: 'unauthenticated',
      isAwaited: false,
      bookmarks: [],
      socialProfile: defaultCommunityProfile,
    });
  },

  async resetHealthData() {
    await accountRepository.deleteHealthData().catch(async (failure) => {
      // When only the reply got lost she must not go on believing that everything is still there.
      const account = await accountRepository.getAccount().catch(() => undefined);
      const isDone = get().phase === 'authenticated' && account?.phase === 'needsOnboarding';
      if (!isDone) throw failure;
    });
    await forgetHealthData();
    await useAccountStore.getState().load().catch(forgetHeldAnswers);
    set({ ...unknownHealth, phase: 'needsOnboarding' });
  },
});

/** The next save would send them all back. Its old revision lets the back end refuse it instead. */
function forgetHeldAnswers() {
  useAccountStore.setState(({ onboarding }) => ({
    onboarding: onboarding && { ...onboarding, answers: {}, savedExperiences: {} },
  }));
}
