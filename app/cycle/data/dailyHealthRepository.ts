import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { apiSessionUserId, healthRequestFor } from '@/core/session';
import { createApiDailyRepository } from './dailyClient';

type Client = ReturnType<typeof createApiDailyRepository>;

let boundUser: string | null = null;
let client: Client | undefined;

function clear() {
  client?.clear();
  client = undefined;
  boundUser = null;
}

/** The client of whoever is signed in now. */
async function current(): Promise<Client> {
  const user = (await apiSessionUserId()) ?? null;
  if (user !== boundUser || (user && !client)) {
    clear();
    boundUser = user;
    if (user) client = createApiDailyRepository(healthRequestFor(user));
  }
  if (!client) throw new Error('AUTH_NOT_CONNECTED');
  return client;
}

/** The one road to the signed-in user's daily entries. */
export const dailyHealthRepository = {
  get: async (date: DateKey): Promise<DailyEntry> => (await current()).get(date),
  list: async (): Promise<DailyEntry[]> => (await current()).list(),
  saveMany: async (entries: DailyEntry[]): Promise<void> => (await current()).saveMany(entries),
  clear,
};
