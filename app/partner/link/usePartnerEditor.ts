import type { PartnerSnapshot, SavePartnerRequest } from 'domain/api/partner';
import type { PartnerScope, PartnerWellbeing } from 'domain/partner';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { downloadAddress } from '@/core/backend/buildSettings';
import { createRevisedWrites } from '@/core/loading/revisedWrites';
import { useAction } from '@/core/loading/useAction';
import { useMoveOn } from '@/core/navigation/useMoveOn';
import { shareText } from '@/platform/shareText';
import { partnerError } from '../partnerError';
import { partnerRepository } from '../partnerRepository';

type Choices = Pick<PartnerSnapshot, 'scopes' | 'wellbeing'>;

/** Gives the revision on which the next choices build. */
const createSettingsWrites = () =>
  createRevisedWrites({
    send: async (settings: SavePartnerRequest) => {
      await partnerRepository.saveSettings(settings);
      return (await partnerRepository.snapshot()).revision;
    },
    isOnSame: (settings, earlier) => settings.expectedRevision === earlier.expectedRevision,
    onTop: (settings, _, expectedRevision) => ({ ...settings, expectedRevision }),
  });

/**
 * Her choices while she makes them. What arrives later from the back end does not reset them; a
 * choice made meanwhile on another phone is found out when she saves.
 */
export function usePartnerEditor(snapshot: PartnerSnapshot) {
  const [scopes, setScopes] = useState(snapshot.scopes);
  const [wellbeing, setWellbeing] = useState(snapshot.wellbeing);
  const [saved, setSaved] = useState<Choices>(snapshot);
  const revision = useRef(snapshot.revision);
  const [saveSettings] = useState(createSettingsWrites);
  const [code, setCode] = useState<string>();
  const [isInvited, setInvited] = useState(snapshot.invite !== null);
  /** Holds until she changes a choice, which is not saved yet. */
  const [done, setDone] = useState<string>();
  const { busy, failure, failed, run } = useAction();
  const moveOn = useMoveOn();

  /** `outcome` tells her what the page does not show. */
  const act = (steps: () => Promise<void>, outcome?: string) => () =>
    run(async () => {
      setDone(undefined);
      await steps();
      setDone(outcome);
    });

  const choices = { scopes, wellbeing: scopes.includes('wellbeing') ? wellbeing : null };
  const save = async () => {
    revision.current = await saveSettings({ ...choices, expectedRevision: revision.current });
    setSaved(choices);
  };

  return {
    scopes,
    wellbeing,
    code,
    isInvited,
    busy,
    failed,
    changed: !isSame(choices, saved),
    message: failed ? partnerError(failure) : done,
    toggle: (scope: PartnerScope) => {
      setScopes(
        scopes.includes(scope) ? scopes.filter((other) => other !== scope) : [...scopes, scope],
      );
      setDone(undefined);
    },
    choose: (state: PartnerWellbeing | null) => {
      setWellbeing(state);
      setDone(undefined);
    },
    save: act(save, 'دسترسی‌ها ذخیره شدند.'),
    invite: act(async () => {
      await save();
      // The one before ends with it, also when the new one never arrives.
      setCode(undefined);
      const created = await partnerRepository.createInvite();
      setCode(created.code);
      setInvited(true);
    }),
    share: act(() => shareText(invitation(code ?? ''))),
    cancel: act(async () => {
      await partnerRepository.cancelInvite();
      setCode(undefined);
      setInvited(false);
    }, 'دعوت لغو شد.'),
    accept: (typed: string) =>
      act(async () => {
        await partnerRepository.acceptInvite(typed);
        await useAccountStore.getState().load();
        moveOn(() => router.replace('/(app)/partner-home'));
      })(),
  };
}

/** The order in which she ticked them says nothing. */
const isSame = (one: Choices, other: Choices) =>
  one.wellbeing === other.wellbeing &&
  one.scopes.length === other.scopes.length &&
  one.scopes.every((scope) => other.scopes.includes(scope));

export type PartnerEditorState = ReturnType<typeof usePartnerEditor>;

const invitation = (code: string) =>
  `می‌خواهم در کلوا همراهم باشی. کلوا را از ${downloadAddress} نصب کن و با حساب خودت وارد شو. «نه، کد همراه دارم» را انتخاب کن.\nکد دعوت: ${code}`;
