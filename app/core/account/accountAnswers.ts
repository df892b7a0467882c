import type { Account, AccountContextChange, OnboardingRecord } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { tehranDateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { accountContext } from '../answers/accountContext';
import { decodeAccountAnswers } from '../answers/codec';
import type { ProfileAnswers } from '../answers/profileAnswers';
import { useAccountStore } from './accountStore';

/** The record of her answers as it was last read; a save goes against its revision. */
export function heldRecord(): OnboardingRecord {
  const { onboarding } = useAccountStore.getState();
  if (!onboarding) throw new Error('ONBOARDING_UNAVAILABLE');
  return onboarding;
}

/** The context that her answers amount to in a mode; another stage of her life begins today. */
export function contextChange(
  { context }: Account,
  mode: ExperienceMode,
  answers: AccountAnswers,
): AccountContextChange {
  const next = accountContext(mode, answers);
  const goesOn =
    context?.mode === mode &&
    context.lifeStage === next.lifeStage &&
    context.hormonalMethod === next.hormonalMethod;
  return {
    ...next,
    expectedRevision: context?.revision ?? 0,
    effectiveFrom: goesOn ? context.effectiveFrom : tehranDateKey(),
  };
}

/** Her answers as the account has them; a pregnancy is dated by the account's context alone. */
export function accountProfileAnswers(): ProfileAnswers {
  const { account, onboarding } = useAccountStore.getState();
  if (!onboarding) return {};
  if (account?.context?.mode !== 'pregnancy') return decodeAccountAnswers(onboarding.answers);
  const { lastMenstrualPeriod, pregnancyDating } = account.context;
  return decodeAccountAnswers({
    ...onboarding.answers,
    lastMenstrualPeriod,
    pregnancyDating: pregnancyDating ?? undefined,
  });
}
