import type { ExperienceMode } from 'domain/experience';
import { useAppStore } from '@/core/account/appStore';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { startFresh } from '@/core/navigation/startFresh';
import { markGuideTask } from '@/guide/guideStore';
import { applyReminders } from './applyReminders';

type Page = {
  /** With this page's answer. */
  answers: ProfileAnswers;
  /** What the answers ask for; another one than before when she changed her goal. */
  mode: ExperienceMode;
  /** Where she goes on; nothing after the last page. */
  next: number | undefined;
};

/** Saves a page of the first setup; a mode that came with it goes when the page can't be saved. */
export async function saveSetupPage({ answers, mode, next }: Page): Promise<void> {
  const store = useAppStore.getState();
  const before = store.experience;
  store.setProfileAnswers(answers);
  if (mode !== before && !(await store.setExperience(mode))) throw new Error('SAVE_FAILED');
  try {
    if (next !== undefined) return await store.saveOnboardingStep(next);
    await store.finishOnboarding();
  } catch (failure) {
    if (mode !== before) useAppStore.setState({ experience: before });
    throw failure;
  }
  startFresh('/(app)/(tabs)/today');
  applyReminders(mode, answers);
  if (answers['last-period.0']?.length) markGuideTask('log-period');
}
