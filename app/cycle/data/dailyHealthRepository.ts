import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { pregnancyFaint, pregnancyNegative, pregnancyPositive } from 'domain/labels';
import { pregnancyWarnings } from 'domain/symptomTopics';
import { cycleJournalRepository } from './cycleJournalRepository';
import { createApiDailyRepository } from './dailyClient';
import { hasAny } from './dailyEntry';
import { createUserClient } from './userClient';

/** After a faint line, signs of danger count as well. */
const signsOfPregnancy = [
  ...[pregnancyPositive, pregnancyNegative, pregnancyFaint],
  ...pregnancyWarnings,
];

const hers = createUserClient(createApiDailyRepository);

/** The one road to the signed-in user's daily entries. */
export const dailyHealthRepository = {
  get: async (date: DateKey): Promise<DailyEntry> => (await hers.current()).get(date),
  /** For a screen that opens without a connection. */
  known: (): DailyEntry[] | undefined => hers.known()?.known(),
  list: async (): Promise<DailyEntry[]> => (await hers.current()).list(),
  async saveMany(entries: DailyEntry[]): Promise<void> {
    const client = await hers.current();
    const before = client.known();
    const days = entries.map(({ date }) => date);
    const replaced = before?.filter(({ date }) => days.includes(date)) ?? [];
    await client.saveMany(entries);
    // A pregnancy test that is logged here, or taken back, changes what can be foreseen there.
    if (!before || [...entries, ...replaced].some((entry) => hasAny(entry, signsOfPregnancy)))
      cycleJournalRepository.renew();
  },
  clear() {
    hers.known()?.clear();
    hers.forget();
  },
};
