import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { useState } from 'react';
import type { SetupBasis } from '@/core/account/appState';
import { useAppStore } from '@/core/account/appStore';
import { answersForMode } from '@/core/answers/modeAnswers';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { markGuideTask } from '@/guide/guideStore';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { type Confirmed, useSetupRun } from '../setup/useSetupRun';
import { setupFlow } from './setupFlow';

export type SwitchProps = {
  mode: ExperienceMode;
  datingOnly: boolean;
  startingAnswers: ProfileAnswers;
  /** What the change was begun on, and how the pregnancy ended that it leaves. */
  basis: SetupBasis;
  onBack: () => void;
  onReload: () => void;
};

/** A change of goal keeps all answers on the screen and saves them once, at its end. */
export function useSwitchSetup(props: SwitchProps) {
  const { mode, datingOnly, startingAnswers, basis, onBack, onReload: restart } = props;
  const [held] = useState(() => answersForMode(mode, startingAnswers));
  const [flow] = useState(() => setupFlow(mode, held, datingOnly));
  const [index, setIndex] = useState(0);
  const [said, setSaid] = useState<ProfileAnswers>({});
  // How a pregnancy ended is said before the first of these pages.
  useUnsavedWork(basis.pregnancyExit !== undefined || Object.keys(said).length > 0);

  const save = async ({ answers, isLast, isCorrection }: Confirmed) => {
    const next = answersForMode(mode, answers);
    setSaid(next);
    if (isLast) {
      await useAppStore.getState().saveExperienceSetup(mode, next, basis);
      // After a pregnancy Today has what matters now; a list of goals has not.
      if (basis.pregnancyExit) router.dismissTo('/(app)/(tabs)/today');
      else leaveScreen();
      if (next['last-period.0']?.length) markGuideTask('log-period');
    } else if (!isCorrection) setIndex(index + 1);
  };

  const goBack = () => {
    if (index > 0) setIndex(index - 1);
    else onBack();
  };

  const run = useSetupRun({ mode, flow, index, held, said, setSaid, save, goBack, restart });
  return { ...run, flow, held };
}

export type SwitchRun = ReturnType<typeof useSwitchSetup>;
