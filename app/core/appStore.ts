/*
 * Holds the app-wide state in one zustand store and rebuilds it in hydrate, which joins the
 * outcome of the restored session with what the account store has loaded. Signing in by code or by
 * Google takes the same path: the repository signs in, forgetFormerUser finishes, and only then
 * does hydrate fill the store. The small setters merge their change into the present state. The
 * onboarding, experience and leaving actions are spread in last and share the same set and get.
 */
import { type ExperienceMode, isExperienceMode } from 'domain/experience';
import { create } from 'zustand';
import { getItem } from '@/platform/secureStore';
import { accountProfileAnswers } from './account/accountAnswers';
import { type AppStore, EXPERIENCE_KEY, unknownHealth, unknownPersona } from './account/appState';
import { experienceActions } from './account/experienceActions';
import { awaitsOwner, forgetFormerUser } from './account/forgetting';
import { leavingActions } from './account/leavingActions';
import { onboardingActions } from './account/onboardingActions';
import { useAccountStore } from './accountStore';
import { activeExperience } from './answers/experiences';
import { onboardingStepIndex } from './answers/stepOrder';
import { authRepository, restoreApiSession } from './session';

/** The mode that she chose before she ever signed in. */
async function chosenExperience(): Promise<ExperienceMode> {
  // A failed read counts as no choice, and whatever isExperienceMode turns down ends as 'cycle'.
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
    // Keeps an early failure from being reported as unhandled while the session is still being
    // checked; awaiting the same promise below still throws it.
    loading.catch(() => {});
    const restored = await restoreApiSession();
    // Without a restored session the first load may have run too early, so a second one starts now
    // that the check is over.
    await (restored ? loading : load());
    // Read anew, since the state taken at the start is a snapshot from before the load.
    const { connected, account, onboarding } = useAccountStore.getState();
    // She may have signed out while the account was on its way.
    const phase = restored && connected ? restored : 'unauthenticated';
    const signedIn = phase !== 'unauthenticated';
    const experience = signedIn
      ? activeExperience(account?.context?.mode ?? 'cycle')
      : await chosenExperience();
    const isAwaited = !signedIn && (await awaitsOwner());
    // Later entries win: health is reset first and then partly filled, while the persona is reset
    // only when she is signed out.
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
    // A sign-in that did not come about leaves the store untouched.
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
      // If filtering removed nothing, the bookmark was not there yet and goes in front; otherwise
      // the shorter list is the result.
      const others = bookmarks.filter(({ id }) => id !== bookmark.id);
      return { bookmarks: others.length < bookmarks.length ? others : [bookmark, ...bookmarks] };
    }),
  setSocialProfile: (change) =>
    set(({ socialProfile }) => ({ socialProfile: { ...socialProfile, ...change } })),

  ...onboardingActions(set, get, store),
  ...experienceActions(set, get, store),
  ...leavingActions(set, get, store),
}));
