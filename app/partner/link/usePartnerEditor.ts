import type { PartnerSnapshot } from 'domain/api/partner';
import type { PartnerScope, PartnerWellbeing } from 'domain/partner';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { serverAddress } from '@/core/api/buildSettings';
import { shareText } from '@/platform/shareText';
import { partnerError } from '../partnerError';
import { partnerRepository } from '../partnerRepository';

export type PartnerAction = 'save' | 'invite' | 'share' | 'cancel' | 'accept';

/**
 * Her choices while she makes them. What arrives later from the back end does not reset them; a
 * choice made meanwhile on another phone is found out when she saves.
 */
export function usePartnerEditor(snapshot: PartnerSnapshot) {
  const [scopes, setScopes] = useState(snapshot.scopes);
  const [wellbeing, setWellbeing] = useState(snapshot.wellbeing);
  const revision = useRef(snapshot.revision);
  const [code, setCode] = useState<string>();
  const [isInvited, setInvited] = useState(snapshot.invite !== null);
  const running = useRef(false);
  const [busy, setBusy] = useState<PartnerAction>();
  const [message, setMessage] = useState<{ text: string; failed: boolean }>();

  const run = (action: PartnerAction, steps: () => Promise<string | undefined>) => async () => {
    if (running.current) return;
    running.current = true;
    setBusy(action);
    setMessage(undefined);
    try {
      const text = await steps();
      if (text) setMessage({ text, failed: false });
    } catch (failure) {
      setMessage({ text: partnerError(failure), failed: true });
    }
    running.current = false;
    setBusy(undefined);
  };

  const save = async () => {
    await partnerRepository.saveSettings({
      scopes,
      wellbeing: scopes.includes('wellbeing') ? wellbeing : null,
      expectedRevision: revision.current,
    });
    revision.current = (await partnerRepository.snapshot()).revision;
  };

  return {
    scopes,
    wellbeing,
    code,
    isInvited,
    busy,
    message,
    toggle: (scope: PartnerScope) =>
      setScopes(
        scopes.includes(scope) ? scopes.filter((other) => other !== scope) : [...scopes, scope],
      ),
    choose: (state: PartnerWellbeing | null) => setWellbeing(state),
    save: run('save', async () => {
      await save();
      return 'دسترسی‌ها ذخیره شدند.';
    }),
    invite: run('invite', async () => {
      await save();
      const created = await partnerRepository.createInvite();
      setCode(created.code);
      setInvited(true);
      return undefined;
    }),
    share: run('share', async () => {
      await shareText(invitation(code ?? ''));
      return undefined;
    }),
    cancel: run('cancel', async () => {
      await partnerRepository.cancelInvite();
      setCode(undefined);
      setInvited(false);
      return 'دعوت لغو شد.';
    }),
    accept: (typed: string) =>
      run('accept', async () => {
        await partnerRepository.acceptInvite(typed);
        await useAccountStore.getState().load();
        router.replace('/(app)/partner-home');
        return undefined;
      })(),
  };
}

export type PartnerEditorState = ReturnType<typeof usePartnerEditor>;

const invitation = (code: string) =>
  `می‌خواهم در کلوا همراهم باشی. کلوا را از ${serverAddress} نصب کن و با حساب خودت وارد شو. «نه، کد همراه دارم» را انتخاب کن.\nکد دعوت: ${code}`;
