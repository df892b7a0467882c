import { type ExperienceMode, isExperienceMode } from 'domain/experience';
import { create } from 'zustand';
import { getItem } from '@/platform/secureStore';
import { activeExperience } from '../answers/experiences';
import { onboardingStepIndex } from '../answers/stepOrder';
import { authRepository, restoreApiSession } from '../backend/session';
import { accountProfileAnswers } from './accountAnswers';
import { useAccountStore } from './accountStore';
import { type AppStore, EXPERIENCE_KEY, unknownHealth, unknownPersona } from './appState';
import { experienceActions } from './experienceActions';
import { awaitsOwner, forgetFormerUser } from './forgetting';
import { leavingActions } from './leavingActions';
import { onboardingActions } from './onboardingActions';

/** The mode that she chose before she ever signed in. */
async function chosenExperience(): Promise<ExperienceMode> {
  const choice = await getItem(EXPERIENCE_KEY).catch(() => null);
  return isExperienceMode(choice) ? activeExperience(choice) : 'cycle';
}

/** Where she is in the app, and what all of it goes by. */
export const useAppStore = create<AppStore>((set, get, store) => ({
  phase: 'boot',
  isAwaited: false,
  ...unknownHealth,
  ...unknownPersona,

  async hydrate() {
    const { load } = useAccountStore.getState();
    // Asked for while the session is still being checked; without one there is nothing to load.
    const loading = load();
    loading.catch(() => {});
    const restored = await restoreApiSession();
    await (restored ? loading : load());
    const { connected, account, onboarding } = useAccountStore.getState();
    // She may have signed out while the account was on its way.
    const phase = restored && connected ? restored : 'unauthenticated';
    const signedIn = phase !== 'unauthenticated';
    const experience = signedIn
      ? activeExperience(account?.context?.mode ?? 'cycle')
      : await chosenExperience();
    const isAwaited = !signedIn && (await awaitsOwner());
    set({
      ...unknownHealth,
      ...(!signedIn && unknownPersona),
      phase,
      isAwaited,
      experience,
      profileAnswers: accountProfileAnswers(),
      onboardingStep: onboarding ? onboardingStepIndex(experience, onboarding.step) : 0,
    });
  },

  async verifyOtp(phone, code) {
    await authRepository.verifyOtp(phone, code);
    await forgetFormerUser();
    await get().hydrate();
  },

  async signInWithGoogle() {
    const signedIn = await authRepository.signInWithGoogle();
    if (!signedIn) return false;
    await forgetFormerUser();
    await get().hydrate();
    return true;
  },

  setOnboardingStep: (onboardingStep) => set({ onboardingStep }),
  setProfileAnswers: (answers) =>
    set(({ profileAnswers }) => ({ profileAnswers: { ...profileAnswers, ...answers } })),
  toggleBookmark: (bookmark) =>
    set(({ bookmarks }) => {
      const others = bookmarks.filter(({ id }) => id !== bookmark.id);
      return { bookmarks: others.length < bookmarks.length ? others : [bookmark, ...bookmarks] };
    }),
  setSocialProfile: (change) =>
    set(({ socialProfile }) => ({ socialProfile: { ...socialProfile, ...change } })),

  ...onboardingActions(set, get, store),
  ...experienceActions(set, get, store),
  ...leavingActions(set, get, store),
}));
