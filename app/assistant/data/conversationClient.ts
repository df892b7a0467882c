import type {
  AssistantCommand,
  AssistantCommandResult,
  AssistantInbox,
  AssistantMessage,
  AssistantThread,
  TemporaryMessageRequest,
} from 'domain/api/assistant';
import type { AssistantTopicId } from 'domain/assistant';
import type { ApiRequest } from '@/core/backend/apiTransport';

/** The new message makes it one more; its answer has to fit in too. */
const MOST_TEMPORARY = 119;

/** One user's conversations with the assistant; the back end keeps them, the phone nothing. */
export const createApiConversationRepository = (request: ApiRequest) => ({
  inbox: () => request<AssistantInbox>('/v1/me/assistant'),
  thread: (id: string) =>
    request<AssistantThread>(`/v1/me/assistant/threads/${encodeURIComponent(id)}`),
  mutate: (command: AssistantCommand) =>
    request<AssistantCommandResult>('/v1/me/assistant/commands', 'POST', command),

  /** Answers a conversation that is kept nowhere: it is sent whole, the newest message last. */
  async temporary(topic: AssistantTopicId, messages: AssistantMessage[], signal?: AbortSignal) {
    const stopIfAborted = () => {
      if (signal?.aborted) throw new Error('ABORTED');
    };
    stopIfAborted();
    if (messages.length > MOST_TEMPORARY) throw new Error('ASSISTANT_MESSAGE_LIMIT');
    const body: TemporaryMessageRequest = {
      topic,
      messages: messages.map(({ role, text }) => ({ role, text })),
    };
    const reply = await request<AssistantMessage>('/v1/me/assistant/temporary', 'POST', body);
    stopIfAborted();
    return reply;
  },
});

export type ConversationRepository = ReturnType<typeof createApiConversationRepository>;
