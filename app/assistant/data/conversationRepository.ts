import { apiSessionUserId, healthRequestFor } from '@/core/session';
import { type ConversationRepository, createApiConversationRepository } from './conversationClient';

async function current(): Promise<ConversationRepository> {
  const user = await apiSessionUserId();
  if (!user) throw new Error('AUTH_NOT_CONNECTED');
  return createApiConversationRepository(healthRequestFor(user));
}

/** The same for whoever is signed in at the moment of the call. */
export const conversationRepository: ConversationRepository = {
  inbox: async () => (await current()).inbox(),
  thread: async (id) => (await current()).thread(id),
  mutate: async (command) => (await current()).mutate(command),
  temporary: async (...conversation) => (await current()).temporary(...conversation),
};
