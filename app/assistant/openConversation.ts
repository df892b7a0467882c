import type { AssistantInbox } from 'domain/api/assistant';
import type { AssistantJourneyId, AssistantTopicId } from 'domain/assistant';
import { assistantJourneys, journeyPrompt } from 'domain/assistant/journeys';

type Start = {
  topic: AssistantTopicId;
  /** Sent as her first message. */
  prompt?: string;
  entry?: 'messages' | 'today';
};

/** She opens a journey by sending its name. */
export const journeyStart = (id: AssistantJourneyId): Start => ({
  topic: assistantJourneys.find((journey) => journey.id === id)?.topic ?? 'general',
  prompt: journeyPrompt(id),
});

/** The address of a new conversation; while no history is kept, it is a temporary one. */
export const newConversation = (
  start: Start,
  inbox: AssistantInbox | undefined,
  temporary = inbox?.settings.historyEnabled === false,
) =>
  ({
    pathname: '/(app)/conversation',
    params: { ...start, temporary: temporary ? '1' : '0' },
  }) as const;
