import { validPregnancyDating } from 'domain/cycle/pregnancy';
import { tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { type Dispatch, type SetStateAction, useState } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { onboardingFlow } from '@/core/answers/flow';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import type { OnboardingStep } from '@/core/answers/steps';
import { useAction } from '@/core/loading/useAction';
import { showDialog } from '@/platform/dialogs';
import { useHardwareBack } from '@/platform/hardwareBack';
import { tellSaveFailure } from './saveFailure';
import { answerKey, confirmedAnswer, datingIn, type Given } from './stepAnswer';

/** A page that she has confirmed. */
export type Confirmed = {
  step: OnboardingStep;
  /** All of her answers, with this page's own. */
  answers: ProfileAnswers;
  isLast: boolean;
  /** She came from the review to correct this one answer. */
  isCorrection: boolean;
};

type Walk = {
  mode: ExperienceMode;
  flow: OnboardingStep[];
  /** Where in the flow she is. */
  index: number;
  held: ProfileAnswers;
  /** What she has said since, which goes before what is held. */
  said: ProfileAnswers;
  setSaid: Dispatch<SetStateAction<ProfileAnswers>>;
  /** Keeps the page's answer and leads on. */
  save: (page: Confirmed) => Promise<void>;
  /** Begins anew, after the account's newer data have come. */
  restart: () => void;
  /** Leads to the page before, or out. */
  goBack: () => void;
};

/** Answers page by page, and corrects single answers from the review. */
export function useSetupRun(walk: Walk) {
  const { mode, flow, index, held, said, setSaid } = walk;
  const hydrate = useAppStore((state) => state.hydrate);
  const [edit, setEdit] = useState<{ id: string; before: ProfileAnswers }>();
  const { busy, run, running } = useAction();

  const edited = onboardingFlow(mode).find(({ id }) => id === edit?.id);
  const step = edited ?? (flow[index] as OnboardingStep);
  const answers = { ...held, ...said };
  const isLast = !edited && index === flow.length - 1;

  const confirm = async (given: Given) => {
    const answer = confirmedAnswer(step, answers, given);
    if (step.kind === 'pregnancy') {
      const dating = datingIn(answers);
      if (!dating || !validPregnancyDating(dating, tehranDateKey()))
        throw new Error('INVALID_PREGNANCY_DATING');
    }
    const completed = answer ? { ...answers, [answerKey(step)]: answer } : answers;
    await walk.save({ step, answers: completed, isLast, isCorrection: edited !== undefined });
    setEdit(undefined);
  };

  const reload = () =>
    run(async () => {
      try {
        await hydrate();
      } catch {
        showDialog({
          title: 'دریافت انجام نشد',
          message: 'ارتباط را بررسی کن و دوباره تلاش کن.',
        });
        return;
      }
      setEdit(undefined);
      walk.restart();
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
    if (edit && isHalfDone) setSaid(edit.before);
    setEdit(undefined);
  };

  const unlessBusy =
    <Arguments extends unknown[]>(act: (...given: Arguments) => void) =>
    (...given: Arguments) => {
      if (!running.current) act(...given);
    };

  const back = unlessBusy(edited ? endEdit : walk.goBack);
  useHardwareBack(back);

  return {
    mode,
    step,
    index,
    total: flow.length,
    isLast,
    editing: edited !== undefined,
    answers,
    answer: answers[answerKey(step)] ?? [],
    busy,
    unlessBusy,
    submit,
    skip: () => submit({ answer: [], skip: true }),
    back,
    answerWith: unlessBusy((texts: string[]) =>
      setSaid((now) => ({ ...now, [answerKey(step)]: texts })),
    ),
    edit: unlessBusy((id: string) => setEdit({ id, before: said })),
  };
}

export type SetupRun = ReturnType<typeof useSetupRun>;
