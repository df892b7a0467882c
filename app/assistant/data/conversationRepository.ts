import { signedInRequest } from '@/core/backend/session';
import { createApiConversationRepository } from './conversationClient';

/** Speaks for whoever is signed in at the moment of the call. */
export const conversationRepository = createApiConversationRepository(
  signedInRequest('AUTH_NOT_CONNECTED'),
);
