import type { ApiRequest } from '@/core/apiTransport';
import { apiSessionUserId, healthRequestFor } from '@/core/session';

/** Holds one client, of whoever is signed in now; nothing of a former user is ever answered. */
export function createUserClient<Client>(create: (request: ApiRequest) => Client) {
  let held: { user: string; client: Client } | undefined;
  return {
    known: () => held?.client,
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
