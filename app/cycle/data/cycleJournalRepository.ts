import type { CyclePersonalization, EpisodeChange } from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { createSignal } from '@/core/signal';
import { createApiCycleRepository } from './cycleClient';
import { createUserClient } from './userClient';

const changed = createSignal();
const hers = createUserClient((request) => {
  const client = createApiCycleRepository(request, tehranDateKey);
  client.subscribe(changed.notify);
  return client;
});

/** The one road to the signed-in user's cycle. */
export const cycleJournalRepository = {
  subscribe: changed.subscribe,
  /** The newest snapshot that was read today. */
  known: () => hers.known()?.known(),
  getSnapshot: async (day: DateKey) => (await hers.current()).getSnapshot(day),
  saveJournal: async (days: DateKey[], starts: DateKey[], expectedRevision?: number) =>
    (await hers.current()).saveJournal(days, starts, expectedRevision),
  confirmNoNewPeriod: async (through: DateKey, expectedRevision?: number) =>
    (await hers.current()).confirmNoNewPeriod(through, expectedRevision),
  updateEpisode: async (start: DateKey, change: EpisodeChange, expectedRevision?: number) =>
    (await hers.current()).updateEpisode(start, change, expectedRevision),
  savePersonalization: async (value: CyclePersonalization, expectedRevision?: number) =>
    (await hers.current()).savePersonalization(value, expectedRevision),
};

/** Forgets everything held; every reader loads again. */
export function resetCycleJournalCache() {
  hers.forget();
  changed.notify();
}
