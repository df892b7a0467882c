import { validPregnancyDating } from 'domain/cycle/pregnancy';
import { tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { useState } from 'react';
import type { SetupBasis } from '@/core/account/appState';
import { onboardingFlow } from '@/core/answers/flow';
import { experienceFromGoals, withPrimaryGoal } from '@/core/answers/goals';
import { answersForMode } from '@/core/answers/modeAnswers';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { onboardingStepIndex } from '@/core/answers/stepOrder';
import type { OnboardingStep } from '@/core/answers/steps';
import { useAppStore } from '@/core/appStore';
import { leaveScreen } from '@/core/leaveScreen';
import { useAction } from '@/core/useAction';
import { markGuideTask } from '@/help/guide/guideStore';
import { showDialog } from '@/platform/dialogs';
import { reminderRepository } from '@/reminders/reminderRepository';
import { tellSaveFailure } from './saveFailure';
import { saveSetupPage } from './saveSetupPage';
import { setupFlow } from './setupFlow';
import { answerKey, confirmedAnswer, datingIn, type Given } from './stepAnswer';

export type SetupProps = {
  /** Present in a change of goal; absent in the first setup. */
  targetMode?: ExperienceMode;
  datingOnly?: boolean;
  restoredAnswers?: ProfileAnswers;
  expectedRevisions?: Omit<SetupBasis, 'pregnancyExit'>;
  pregnancyExit?: SetupBasis['pregnancyExit'];
  /** Keys of answers that nobody asks her for now. */
  unasked?: string[];
  /** Asks once more when the pregnancy ended, and comes back with these answers. */
  onEditEnding?: (answers: ProfileAnswers) => void;
  /** The pregnancy is dated anew even when the answers hold a date. */
  forceDating?: boolean;
  onReload?: () => void;
  onSwitchBack?: () => void;
};

/**
 * Walks through the questions. The first setup saves every page before it moves on, so that she can
 * go on where she was; a change of goal keeps all on the screen and saves once, at its end.
 */
export function useSetupRun(props: SetupProps) {
  const { targetMode, expectedRevisions, onReload } = props;
  const switching = targetMode !== undefined;
  const store = useAppStore();
  const mode = targetMode ?? store.experience;

  const [working, setWorking] = useState(() =>
    answersForMode(mode, props.restoredAnswers ?? store.profileAnswers),
  );
  const [begun] = useState(working);
  const [switchFlow] = useState(() =>
    setupFlow(
      mode,
      props.forceDating ? { ...working, 'pregnancy-dating.0': [] } : working,
      props.datingOnly,
    ),
  );
  const [position, setPosition] = useState(0);
  const [edit, setEdit] = useState<{ id: string; before: ProfileAnswers }>();
  const { busy, run, running } = useAction();

  const flow = switching ? switchFlow : onboardingFlow(mode);
  const index = Math.min(switching ? position : store.onboardingStep, flow.length - 1);
  const edited = onboardingFlow(mode).find(({ id }) => id === edit?.id);
  const step = edited ?? (flow[index] as OnboardingStep);
  const answers = switching ? working : { ...store.profileAnswers, ...working };
  const isLast = !edited && index === flow.length - 1;

  const saveSwitch = async (next: ProfileAnswers) => {
    setWorking(next);
    if (isLast) {
      const basis = expectedRevisions && {
        ...expectedRevisions,
        pregnancyExit: props.pregnancyExit,
      };
      await store.saveExperienceSetup(mode, next, basis);
      // After a pregnancy Today has what matters now; a list of goals has not.
      if (props.pregnancyExit) router.dismissTo('/(app)/(tabs)/today');
      else leaveScreen();
    } else if (edited) setEdit(undefined);
    else setPosition(position + 1);
  };

  const saveOnboarding = async (next: ProfileAnswers, newMode: ExperienceMode) => {
    const returnTo = newMode === mode ? 'review' : 'experience-intro';
    const following = edited ? onboardingStepIndex(newMode, returnTo) : index + 1;
    await saveSetupPage({ answers: next, mode: newMode, next: isLast ? undefined : following });
    setWorking(next);
    setEdit(undefined);
  };

  const confirm = async (given: Given) => {
    const answer = confirmedAnswer(step, answers, given);
    if (!switching && step.id === 'self-use' && answer?.[0] === step.choices?.[1]) {
      router.push('/(onboarding)/partner');
      return;
    }
    if (step.kind === 'pregnancy') {
      const dating = datingIn(answers);
      if (!dating || !validPregnancyDating(dating, tehranDateKey()))
        throw new Error('INVALID_PREGNANCY_DATING');
    }
    const completed = answer ? { ...answers, [answerKey(step)]: answer } : answers;
    const newMode = step.id === 'goals' ? experienceFromGoals(answer ?? []) : mode;
    const next = answersForMode(newMode, completed);
    if (step.id === 'goals') next['goals.0'] = withPrimaryGoal(answer ?? [], newMode);
    await (switching ? saveSwitch(next) : saveOnboarding(next, newMode));
    if (isLast && next['last-period.0']?.length) markGuideTask('log-period');
    if (!switching && step.requestPermission && answer?.[0] === step.choices?.[0])
      await reminderRepository.requestPermission().catch(() => {});
  };

  const reload = () =>
    run(async () => {
      try {
        await store.hydrate();
      } catch {
        showDialog({
          title: 'دریافت انجام نشد',
          message: 'ارتباط را بررسی کن و دوباره تلاش کن.',
        });
        return;
      }
      if (onReload) {
        onReload();
        return;
      }
      const fresh = useAppStore.getState();
      setWorking(answersForMode(targetMode ?? fresh.experience, fresh.profileAnswers));
      setEdit(undefined);
      setPosition(0);
    });

  const submit = async (given: Given = {}) => {
    let failure: unknown;
    await run(async () => {
      try {
        await confirm(given);
      } catch (error) {
        failure = error;
      }
    });
    if (failure !== undefined && (await tellSaveFailure(failure))) await reload();
  };

  const endEdit = () => {
    // Another goal counts only once it is saved, and a pregnancy keeps its date until it has a new one.
    const isHalfDone = step.kind === 'grid' || (step.kind === 'pregnancy' && !datingIn(answers));
    if (edit && isHalfDone) setWorking(edit.before);
    setEdit(undefined);
  };

  const back = () => {
    if (running.current) return;
    if (edited) endEdit();
    else if (index > 0 && switching) setPosition(index - 1);
    else if (index > 0) store.setOnboardingStep(index - 1);
    else if (switching && props.onSwitchBack) props.onSwitchBack();
    else if (router.canGoBack()) router.back();
  };

  const unlessBusy =
    <Arguments extends unknown[]>(act: (...given: Arguments) => void) =>
    (...given: Arguments) => {
      if (!running.current) act(...given);
    };

  return {
    mode,
    switching,
    /** Whether leaving would lose answers: the first setup has saved them page by page. */
    unsaved: switching && working !== begun,
    step,
    /** Whether this run itself puts the question, and not only reviews an earlier answer. */
    asks: (id: string) => flow.some((asked) => asked.id === id),
    /** Whether she has answered the question otherwise than before this run. */
    hasChanged: (id: string) => working[`${id}.0`]?.[0] !== begun[`${id}.0`]?.[0],
    index,
    total: flow.length,
    isLast,
    editing: edited !== undefined,
    answers,
    answer: answers[answerKey(step)] ?? [],
    busy,
    submit,
    back,
    answerWith: unlessBusy((texts: string[]) =>
      setWorking((now) => ({ ...now, [answerKey(step)]: texts })),
    ),
    edit: unlessBusy((id: string) => setEdit({ id, before: working })),
    review: unlessBusy(() => store.setOnboardingStep(onboardingStepIndex(mode, 'review'))),
  };
}

export type SetupRun = ReturnType<typeof useSetupRun>;
