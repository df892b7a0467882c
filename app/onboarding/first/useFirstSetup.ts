/*
 * Runs the first setup from the step number and the answers kept in the app store. The step picks
 * a page of the flow, useSetupRun works on that page, and a confirmed answer comes back to save,
 * which hands it to saveSetupPage together with the step that follows. Only after that has
 * succeeded does save copy the answers into the local state; a failure is thrown on to the caller.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { onboardingFlow } from '@/core/answers/flow';
import { experienceFromGoals, withPrimaryGoal } from '@/core/answers/goals';
import { answersForMode } from '@/core/answers/modeAnswers';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { onboardingStepIndex } from '@/core/answers/stepOrder';
import { reminderRepository } from '@/reminders/reminderRepository';
import { answerKey } from '../setup/stepAnswer';
import { type Confirmed, useSetupRun } from '../setup/useSetupRun';
import { saveSetupPage } from './saveSetupPage';

/** Held beside the store's answers, in which a page leaves its own even when it can't be saved. */
function savedAnswers(): ProfileAnswers {
  const { experience, profileAnswers } = useAppStore.getState();
  return answersForMode(experience, profileAnswers);
}

/** The first setup saves every page before it moves on, so that she can go on where she was. */
export function useFirstSetup() {
  const store = useAppStore();
  const { experience: mode, profileAnswers: held } = store;
  const flow = onboardingFlow(mode);
  // A stored step beyond the flow shows the last page: with 12 pages, step 14 gives index 11.
  const index = Math.min(store.onboardingStep, flow.length - 1);
  const [said, setSaid] = useState(savedAnswers);

  const save = async ({ step, answers, isLast, isCorrection }: Confirmed) => {
    const answer = answers[answerKey(step)] ?? [];
    // The second choice leaves for the partner's pages before anything of this page is saved.
    if (step.id === 'self-use' && answer[0] === step.choices?.[1]) {
      router.push('/(onboarding)/partner');
      return;
    }
    const newMode = step.id === 'goals' ? experienceFromGoals(answer) : mode;
    const next = answersForMode(newMode, answers);
    if (step.id === 'goals') next['goals.0'] = withPrimaryGoal(answer, newMode);
    const returnTo = newMode === mode ? 'review' : 'experience-intro';
    // A correction returns to the review, or to the intro when the new goal brought another mode,
    // whose own flow gives the index. Without a correction, index 3 leads to 4.
    const following = isCorrection ? onboardingStepIndex(newMode, returnTo) : index + 1;
    await saveSetupPage({ answers: next, mode: newMode, next: isLast ? undefined : following });
    setSaid(next);
    // Asked after the save, and a failed request is swallowed, so it can't make a saved page look
    // unsaved.
    if (step.requestPermission && answer[0] === step.choices?.[0])
      await reminderRepository.requestPermission().catch(() => {});
  };

  const goBack = () => {
    if (index > 0) store.setOnboardingStep(index - 1);
    else if (router.canGoBack()) router.back();
  };

  const restart = () => setSaid(savedAnswers());
  const run = useSetupRun({ mode, flow, index, held, said, setSaid, save, goBack, restart });
  const review = () => store.setOnboardingStep(onboardingStepIndex(mode, 'review'));
  return { ...run, review: run.unlessBusy(review) };
}
