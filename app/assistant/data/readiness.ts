import type { AssistantInbox } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';

/** The back end keeps nothing of the assistant. */
export const isSwitchedOff = (inbox: AssistantInbox | undefined): boolean =>
  inbox?.capabilities.storage === 'disabled';

/** She has agreed to the terms that hold now, and the back end can answer. */
export const isReady = (inbox: AssistantInbox | undefined): boolean =>
  inbox?.settings.consentVersion === assistantConsentVersion && !isSwitchedOff(inbox);

export const offersJourneys = (inbox: AssistantInbox | undefined): boolean =>
  inbox?.capabilities.journeyVersion === 1;
