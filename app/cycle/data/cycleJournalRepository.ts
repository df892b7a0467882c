import type { CyclePersonalization, EpisodeChange } from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { apiSessionUserId, healthRequestFor } from '@/core/session';
import { createSignal } from '@/core/signal';
import { createApiCycleRepository } from './cycleClient';

type Client = ReturnType<typeof createApiCycleRepository>;

const changed = createSignal();
let boundUser: string | null = null;
let client: Client | undefined;

/** The client of whoever is signed in now; nothing of a former user is ever answered. */
async function current(): Promise<Client> {
  const user = (await apiSessionUserId()) ?? null;
  if (user !== boundUser) {
    boundUser = user;
    client = user ? createApiCycleRepository(healthRequestFor(user), tehranDateKey) : undefined;
    client?.subscribe(changed.notify);
  }
  if (!client) throw new Error('AUTH_NOT_CONNECTED');
  return client;
}

/** The one road to the signed-in user's cycle. */
export const cycleJournalRepository = {
  subscribe: changed.subscribe,
  /** The newest snapshot that was read today. */
  known: () => client?.known(),
  getSnapshot: async (day: DateKey) => (await current()).getSnapshot(day),
  saveJournal: async (days: DateKey[], starts: DateKey[], expectedRevision?: number) =>
    (await current()).saveJournal(days, starts, expectedRevision),
  confirmNoNewPeriod: async (through: DateKey, expectedRevision?: number) =>
    (await current()).confirmNoNewPeriod(through, expectedRevision),
  updateEpisode: async (start: DateKey, change: EpisodeChange, expectedRevision?: number) =>
    (await current()).updateEpisode(start, change, expectedRevision),
  savePersonalization: async (value: CyclePersonalization, expectedRevision?: number) =>
    (await current()).savePersonalization(value, expectedRevision),
};

/** Forgets everything held; every reader loads again. */
export function resetCycleJournalCache() {
  boundUser = null;
  client = undefined;
  changed.notify();
}
