import type { ApiRequest } from '../backend/apiTransport';
import { apiSessionUserId, healthRequestFor } from '../backend/session';
import { useAccountStore } from './accountStore';

/** Holds one client, of whoever is signed in now; nothing of a former user is ever answered. */
export function createUserClient<Client>(create: (request: ApiRequest) => Client) {
  let held: { user: string; client: Client } | undefined;
  return {
    /** Until she asks for something, the client of who was signed in before her is still held. */
    known() {
      const user = useAccountStore.getState().account?.profile.userId;
      return held?.user === user ? held?.client : undefined;
    },
    async current(): Promise<Client> {
      const user = await apiSessionUserId();
      if (user !== held?.user)
        held = user ? { user, client: create(healthRequestFor(user)) } : undefined;
      if (!held) throw new Error('AUTH_NOT_CONNECTED');
      return held.client;
    },
    forget() {
      held = undefined;
    },
  };
}
