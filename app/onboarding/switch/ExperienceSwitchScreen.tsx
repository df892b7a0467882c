import { isExperienceMode } from 'domain/experience';
import { Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { offeredExperiences } from '@/core/answers/experiences';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { AccountRetry } from '../setup/pages/AccountNotReady';
import { SwitchDraft } from './SwitchDraft';

/** Moves her to another goal, or dates her pregnancy anew. */
export function ExperienceSwitchScreen() {
  const { mode, dating = '' } = useLocalSearchParams<{ mode?: string; dating?: string }>();
  const { connected, onboarding, account } = useAccountStore();
  const [reloads, setReloads] = useState(0);
  if (!isExperienceMode(mode) || !offeredExperiences.includes(mode))
    return <Redirect href="/(app)/experience-mode" />;
  if (!connected || !onboarding || !account)
    return (
      <JournalFrame>
        <JournalHeader title="تغییر هدف" />
        <AccountRetry waiting="پاسخ‌های قبلی‌ات را دریافت می‌کنیم." />
      </JournalFrame>
    );
  return (
    <SwitchDraft
      key={`${mode}-${dating}-${reloads}`}
      mode={mode}
      datingOnly={mode === 'pregnancy' && dating === '1'}
      snapshot={onboarding}
      context={account.context}
      onReload={() => setReloads(reloads + 1)}
    />
  );
}
