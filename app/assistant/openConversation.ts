import type { AssistantInbox } from 'domain/api/assistant';
import type { AssistantJourneyId, AssistantTopicId } from 'domain/assistant';
import { assistantJourneys, journeyPrompt } from 'domain/assistant/journeys';
import { router } from 'expo-router';
import { ask } from './asked';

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

/** Opens a new conversation; while no history is kept, it is a temporary one. */
export function openConversation(
  start: Start,
  inbox: AssistantInbox | undefined,
  { temporary = inbox?.settings.historyEnabled === false, replace = false } = {},
): void {
  if (start.prompt) ask(start.prompt);
  router[replace ? 'replace' : 'push']({
    pathname: '/(app)/conversation',
    params: { ...start, temporary: temporary ? '1' : '0' },
  });
}
