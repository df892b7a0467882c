/*
 * Joins the stored inbox with an unsaved edit and sends commands one at a time. A switch fills
 * edit, save sends it, and the inbox in the answer replaces the old one, which brings the revision
 * that the next command must name.
 */
import type { AssistantCommand, AssistantSettings } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';
import { useRef, useState } from 'react';
import { failureCode } from '@/core/loading/failureCode';
import { assistantError } from '../data/assistantError';
import { conversationRepository } from '../data/conversationRepository';
import { isSwitchedOff } from '../data/readiness';
import { useAssistantInbox } from '../data/useAssistantInbox';

/** Answers come from this app's own rules alone, whatever a record from elsewhere allows. */
const effective = (settings: AssistantSettings): AssistantSettings => ({
  ...settings,
  personalized: false,
  externalProcessing: false,
  allowedProviders: [],
});

/**
 * Comparing as text lets two lists with equal entries count as the same, although they are
 * different arrays.
 */
const isSame = (one: AssistantSettings, other: AssistantSettings) =>
  (Object.keys(one) as (keyof AssistantSettings)[]).every(
    (field) => String(one[field]) === String(other[field]),
  );

/** Her choices for the assistant, with those that are not saved yet. */
export function useAssistantSettings() {
  const { data: inbox, error: loadError, refresh: reload, setData } = useAssistantInbox();
  const [edit, setEdit] = useState<AssistantSettings>();
  const [busy, setBusy] = useState(false);
  // The state busy changes with the next render, so two quick presses could both see it as false.
  // The ref changes at once and stops the second.
  const running = useRef(false);
  const [error, setError] = useState<string>();
  const [notice, setNotice] = useState<string>();

  const stored = inbox?.settings;
  // An edit starts from the effective settings, so saving also writes those restrictions into the
  // record.
  const settings = edit ?? (stored && effective(stored));
  const change = (choice: Partial<AssistantSettings>) => {
    if (settings) setEdit({ ...settings, ...choice });
    setNotice(undefined);
  };

  /** Whether it worked. */
  const run = async (command: AssistantCommand): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    setBusy(true);
    setError(undefined);
    setNotice(undefined);
    const failure = await conversationRepository.mutate(command).then(
      (result) => setData(result.inbox),
      (refusal) => {
        // What changed elsewhere is read at once, so that her next try can succeed.
        if (failureCode(refusal) === 'REVISION_CONFLICT') reload();
        return assistantError(refusal);
      },
    );
    if (failure) setError(failure);
    else {
      // Removing a memory leaves unsaved choices alone. Saving makes them the stored ones, and
      // clearing makes them void, so both drop the edit.
      if (command.kind !== 'delete_memory') setEdit(undefined);
      setNotice('ذخیره شد');
    }
    running.current = false;
    setBusy(false);
    return !failure;
  };

  const expectedRevision = inbox?.revision;
  // changed compares with the raw record, not the effective one. If that has personalized true,
  // flipping a switch there and back still counts as a change.
  return {
    inbox,
    settings,
    changed: edit !== undefined && stored !== undefined && !isSame(edit, stored),
    switchedOff: isSwitchedOff(inbox),
    loadError,
    reload,
    busy,
    error,
    notice,
    agree: (agreed: boolean) => change({ consentVersion: agreed ? assistantConsentVersion : null }),
    keepHistory: (historyEnabled: boolean) => change({ historyEnabled }),
    save: async () => edit && run({ kind: 'settings', expectedRevision, settings: edit }),
    forget: (id: string) => run({ kind: 'delete_memory', id, expectedRevision }),
    clear: () => run({ kind: 'clear', expectedRevision }),
  };
}

export type AssistantSettingsEditor = ReturnType<typeof useAssistantSettings>;
