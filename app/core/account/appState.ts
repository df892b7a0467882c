import type { CommunityProfile } from 'domain/community';
import type { ExperienceMode } from 'domain/experience';
import type { ProfileAnswers } from '../answers/profileAnswers';

type AppPhase = 'boot' | 'unauthenticated' | 'needsOnboarding' | 'authenticated';

/** A saved post of another user. */
export type Bookmark = { id: string; kind: string; title: string };

export type AppState = {
  phase: AppPhase;
  /** Signed out without having asked for it: this phone still keeps her things for her. */
  isAwaited: boolean;
  /** Where she stands in the onboarding of her mode. */
  onboardingStep: number;
  profileAnswers: ProfileAnswers;
  experience: ExperienceMode;
  experienceStatus: 'idle' | 'saving' | 'error';
  experienceError: string | undefined;
  /** Newest first. */
  bookmarks: Bookmark[];
  socialProfile: CommunityProfile;
};

/** What the app goes by while nothing is known of her health. */
export const unknownHealth = {
  onboardingStep: 0,
  profileAnswers: {},
  experience: 'cycle',
  experienceStatus: 'idle',
  experienceError: undefined,
} satisfies Partial<AppState>;

/** Holds the mode that she chose while signed out. */
export const EXPERIENCE_KEY = 'quorel.experience';
