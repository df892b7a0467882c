import { restartOtherTabs } from '@/platform/otherTabs';
import { deleteItem } from '@/platform/secureStore';
import { accountRepository, authRepository } from '../backend/session';
import { report } from '../loading/report';
import { useAccountStore } from './accountStore';
import {
  type AppActionsOf,
  EXPERIENCE_KEY,
  type LeavingActions,
  unknownHealth,
  unknownPersona,
} from './appState';
import { forget } from './forgetting';

// Once the back end has agreed there is no way back: whatever fails on the phone, the rest goes on.
export const leavingActions: AppActionsOf<LeavingActions> = (set, get) => ({
  async logout() {
    await authRepository.logout();
    useAccountStore.getState().clear();
    await forget('signedOut');
    await deleteItem(EXPERIENCE_KEY).catch(report);
    set({
      ...unknownHealth,
      ...unknownPersona,
      phase: 'unauthenticated',
      isAwaited: false,
    });
    restartOtherTabs();
  },

  async resetHealthData() {
    await accountRepository.deleteHealthData().catch(async (failure) => {
      // When only the reply got lost she must not go on believing that everything is still there.
      const account = await accountRepository.getAccount().catch(() => undefined);
      const isDone = get().phase === 'authenticated' && account?.phase === 'needsOnboarding';
      if (!isDone) throw failure;
    });
    await forget('healthDataDeleted');
    await useAccountStore.getState().load().catch(forgetHeldAnswers);
    set({ ...unknownHealth, phase: 'needsOnboarding' });
    restartOtherTabs();
  },
});

/** The next save would send them all back. Its old revision lets the back end refuse it instead. */
function forgetHeldAnswers() {
  useAccountStore.setState(({ onboarding }) => ({
    onboarding: onboarding && { ...onboarding, answers: {}, savedExperiences: {} },
  }));
}
