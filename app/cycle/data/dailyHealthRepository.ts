import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { createApiDailyRepository } from './dailyClient';
import { createUserClient } from './userClient';

const hers = createUserClient(createApiDailyRepository);

/** The one road to the signed-in user's daily entries. */
export const dailyHealthRepository = {
  get: async (date: DateKey): Promise<DailyEntry> => (await hers.current()).get(date),
  list: async (): Promise<DailyEntry[]> => (await hers.current()).list(),
  saveMany: async (entries: DailyEntry[]): Promise<void> =>
    (await hers.current()).saveMany(entries),
  clear() {
    hers.known()?.clear();
    hers.forget();
  },
};
