import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { pregnancyNegative, pregnancyPositive } from 'domain/labels';
import { isTested } from 'domain/life/stage';
import { cycleJournalRepository } from './cycleJournalRepository';
import { createApiDailyRepository } from './dailyClient';
import { hasAny } from './dailyEntry';
import { createUserClient } from './userClient';

const hers = createUserClient(createApiDailyRepository);

/** The one road to the signed-in user's daily entries. */
export const dailyHealthRepository = {
  get: async (date: DateKey): Promise<DailyEntry> => (await hers.current()).get(date),
  /** For a screen that opens without a connection. */
  known: (): DailyEntry[] | undefined => hers.known()?.known(),
  list: async (): Promise<DailyEntry[]> => (await hers.current()).list(),
  async saveMany(entries: DailyEntry[]): Promise<void> {
    await (await hers.current()).saveMany(entries);
    // A pregnancy test is logged here, or taken back, and ends the forecast there.
    const isTest = entries.some((entry) => hasAny(entry, [pregnancyPositive, pregnancyNegative]));
    if (isTest || isTested(cycleJournalRepository.known()?.life.stage))
      cycleJournalRepository.renew();
  },
  clear() {
    hers.known()?.clear();
    hers.forget();
  },
};
