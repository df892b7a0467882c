import type { CommunityProfile } from 'domain/community';
import { create } from 'zustand';
import { useAppStore } from '@/core/account/appStore';
import { report } from '@/core/loading/report';
import { communityError } from './communityError';
import { communityRepository } from './communityRepository';

type CommunityProfileStore = {
  status: 'idle' | 'loading' | 'ready' | 'error';
  /** Why the last load or save failed. */
  error: string | null;
  saving: boolean;
  load: () => Promise<void>;
  /** True once the back end has it. */
  save: (change: Partial<CommunityProfile>) => Promise<boolean>;
  clearError: () => void;
  clear: () => void;
};

const untouched = { status: 'idle', error: null, saving: false } as const;

/** Loads and saves the persona that the app store holds. */
export const useCommunityProfile = create<CommunityProfileStore>((set, get) => {
  /** Moves on with every save and sign-out: what was asked for before is out of date then. */
  let era = 0;
  return {
    ...untouched,

    async load() {
      if (get().status === 'loading') return;
      const begun = era;
      set({ status: 'loading', error: null });
      try {
        const profile = await communityRepository.getProfile();
        if (begun !== era) return;
        useAppStore.getState().setSocialProfile(profile);
        set({ status: 'ready' });
      } catch (failure) {
        report(failure);
        if (begun === era) set({ status: 'error', error: communityError(failure) });
      }
    },

    async save(change) {
      if (get().saving) return false;
      const begun = era;
      set({ saving: true, error: null });
      const { socialProfile, setSocialProfile } = useAppStore.getState();
      try {
        setSocialProfile(await communityRepository.saveProfile({ ...socialProfile, ...change }));
        era += 1;
        set({ saving: false, status: 'ready' });
        return true;
      } catch (failure) {
        report(failure);
        if (begun === era) set({ saving: false, error: communityError(failure) });
        return false;
      }
    },

    clearError: () => set({ error: null }),
    clear() {
      era += 1;
      set(untouched);
    },
  };
});
