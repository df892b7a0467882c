import type { CyclePersonalization, EpisodeChange } from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { createUserClient } from '@/core/account/userClient';
import { failureCode } from '@/core/loading/failureCode';
import { createSignal } from '@/core/loading/signal';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { createApiCycleRepository } from './cycleClient';

type Client = ReturnType<typeof createApiCycleRepository>;

const changed = createSignal();
const hers = createUserClient((request) => {
  const client = createApiCycleRepository(request, tehranDateKey);
  client.subscribe(changed.notify);
  return client;
});

/** What was changed elsewhere meanwhile is read again, so that her next try can succeed. */
async function write(send: (client: Client) => Promise<void>) {
  const client = await hers.current();
  try {
    await send(client);
  } catch (failure) {
    if (failureCode(failure) === 'REVISION_CONFLICT') changed.notify();
    throw failure;
  }
}

/** The one road to the signed-in user's cycle. */
export const cycleJournalRepository = {
  subscribe: changed.subscribe,
  /** The newest snapshot that was read today. */
  known: () => hers.known()?.known(),
  /** After something outside the journal has changed what the snapshot says. */
  renew: () => hers.known()?.renew(),
  getSnapshot: async (day: DateKey) => (await hers.current()).getSnapshot(day),
  saveJournal: (days: DateKey[], starts: DateKey[], expectedRevision?: number) =>
    write((client) => client.saveJournal(days, starts, expectedRevision)),
  confirmNoNewPeriod: (through: DateKey, expectedRevision?: number) =>
    write((client) => client.confirmNoNewPeriod(through, expectedRevision)),
  updateEpisode: (start: DateKey, change: EpisodeChange, expectedRevision?: number) =>
    write((client) => client.updateEpisode(start, change, expectedRevision)),
  savePersonalization: (value: CyclePersonalization, expectedRevision?: number) =>
    write((client) => client.savePersonalization(value, expectedRevision)),
};

dailyHealthRepository.onSignsOfPregnancy(() => cycleJournalRepository.renew());

/** Forgets everything held; every reader loads again. */
export function resetCycleJournalCache() {
  hers.forget();
  changed.notify();
}
