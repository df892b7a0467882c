import { Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { isEnding } from '@/core/account/ending';
import { offeredExperiences } from '@/core/answers/experiences';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { useCycle } from '@/cycle/data/useCycle';
import { useLife } from '@/cycle/data/useLife';
import { AccountRetry } from '../setup/pages/AccountNotReady';
import { EndingDayScreen } from './EndingDayScreen';
import { SwitchDraft } from './SwitchDraft';

/** Moves her to another goal, dates her pregnancy anew, or corrects when it ended. */
export function ExperienceSwitchScreen() {
  const { mode, dating = '', ending } = useLocalSearchParams<Record<string, string>>();
  const { connected, onboarding, account } = useAccountStore();
  const [reloads, setReloads] = useState(0);
  const cycle = useCycle();
  const life = useLife(cycle);
  // What she has answered outlasts midnight, when her cycle is read anew.
  const [isRead, setIsRead] = useState(!cycle.loading);
  if (!isRead && !cycle.loading) setIsRead(true);
  const target = offeredExperiences.find((offered) => offered === mode);
  if (!target && !ending) return <Redirect href="/(app)/experience-mode" />;
  if (!connected || !onboarding || !account || !isRead)
    return (
      <JournalFrame>
        <JournalHeader title="تغییر هدف" />
        <AccountRetry waiting="پاسخ‌های قبلی‌ات را دریافت می‌کنیم." />
      </JournalFrame>
    );
  const exit = account.context?.pregnancyExit;
  if (ending && isEnding(exit)) return <EndingDayScreen ending={exit} />;
  if (!target) return <Redirect href="/(app)/experience-mode" />;
  return (
    <SwitchDraft
      key={`${mode}-${dating}-${reloads}`}
      mode={target}
      datingOnly={mode === 'pregnancy' && dating === '1'}
      snapshot={onboarding}
      context={account.context}
      life={life}
      onReload={() => setReloads(reloads + 1)}
    />
  );
}
