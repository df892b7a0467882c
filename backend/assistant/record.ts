/*
 * Works out what a settings, memory, delete_memory or clear command makes of a record, without
 * reading or writing the database. `changeRecord` first compares revisions, then builds a new
 * record and leaves the given one untouched, or throws an `ApiError`. The revision stays as it
 * was, since `storeRecord` counts it up when saving.
 */
import { isDeepStrictEqual } from 'node:util';
import type { AssistantCommand, AssistantInbox, AssistantSettings } from 'domain/api/assistant';
import { assistantConsentVersion, assistantLimits } from 'domain/assistant';
import { ApiError, conflict } from '../http/errors';

/** What is held of her beside the conversations. */
export type AssistantRecord = Pick<AssistantInbox, 'revision' | 'settings' | 'memories'>;
type RecordCommand = AssistantCommand<'settings' | 'memory' | 'delete_memory' | 'clear'>;

const settings: AssistantSettings = {
  consentVersion: null,
  personalized: false,
  externalProcessing: false,
  allowedProviders: [],
  responseStyle: 'short',
  historyEnabled: true,
};

/**
 * Everyone without a stored row is handed this same object, so it must never be changed in place.
 */
export const newRecord: AssistantRecord = { revision: 0, settings, memories: [] };

const consentRequired = () => new ApiError(409, 'ASSISTANT_CONSENT_REQUIRED');

/**
 * Consent to an earlier version counts as none.
 */
export function mustConsent({ settings: { consentVersion } }: AssistantRecord): void {
  if (consentVersion !== assistantConsentVersion) throw consentRequired();
}

/** Blanks around a text count towards its length, but aren't kept. */
export function checkedText(text: string, most: number, code: string): string {
  const trimmed = text.trim();
  // With `most` 5, " abcd " is refused: it has 6 characters, though 4 would be kept.
  if (!trimmed || text.length > most) throw new ApiError(400, code);
  return trimmed;
}

export function changeRecord(
  record: AssistantRecord,
  command: RecordCommand,
  now: Date,
): AssistantRecord {
  // The reply to the first time may have got lost.
  const isSentAgain =
    command.kind === 'settings' && isDeepStrictEqual(command.settings, record.settings);
  // A command without `expectedRevision` passes as current. At revision 5, one that expects 4
  // conflicts, unless it brings settings equal to the stored ones.
  const isOutdated = (command.expectedRevision ?? record.revision) !== record.revision;
  if (isOutdated && !isSentAgain) throw conflict();
  switch (command.kind) {
    case 'settings':
      return { ...record, settings: checkedSettings(command.settings) };
    case 'memory':
      return { ...record, memories: remember(record, command, now) };
    case 'delete_memory':
      return { ...record, memories: record.memories.filter(({ id }) => id !== command.id) };
    case 'clear':
      // Consent goes with the settings. Starting again at revision 0 would let numbers from before
      // the clearing match once more.
      return { ...newRecord, revision: record.revision };
  }
}

function checkedSettings(chosen: AssistantSettings): AssistantSettings {
  const { consentVersion, personalized, externalProcessing } = chosen;
  const needsConsent = personalized || externalProcessing;
  // An outdated version is refused even with both features off; `null` passes only then.
  if (consentVersion === assistantConsentVersion || (consentVersion === null && !needsConsent))
    return chosen;
  throw consentRequired();
}

function remember(
  record: AssistantRecord,
  { id, text }: AssistantCommand<'memory'>,
  now: Date,
): AssistantRecord['memories'] {
  mustConsent(record);
  const memory = {
    id,
    text: checkedText(text, assistantLimits.memory, 'INVALID_MEMORY'),
    updatedAt: now.toISOString(),
    source: 'user' as const,
  };
  const { memories } = record;
  // Looked for before the limit, so a full list can still be edited. The edited memory keeps its
  // place.
  if (memories.some((held) => held.id === id))
    return memories.map((held) => (held.id === id ? memory : held));
  if (memories.length >= assistantLimits.memories)
    throw new ApiError(409, 'ASSISTANT_MEMORY_LIMIT');
  return [...memories, memory];
}
