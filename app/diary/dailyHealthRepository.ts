import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { pregnancyFaint, pregnancyNegative, pregnancyPositive } from 'domain/labels';
import { pregnancyWarnings } from 'domain/symptomTopics';
import { createUserClient } from '@/core/account/userClient';
import { createSignal } from '@/core/loading/signal';
import { createApiDailyRepository } from './dailyClient';
import { hasAny } from './dailyEntry';

/** After a faint line, signs of danger count as well. */
const signsOfPregnancy = [
  ...[pregnancyPositive, pregnancyNegative, pregnancyFaint],
  ...pregnancyWarnings,
];

const hers = createUserClient(createApiDailyRepository);
const signsChanged = createSignal();
const saved = createSignal();

/** The one road to the signed-in user's daily entries. */
export const dailyHealthRepository = {
  get: async (date: DateKey): Promise<DailyEntry> => (await hers.current()).get(date),
  /** For a screen that opens without a connection. */
  known: (): DailyEntry[] | undefined => hers.known()?.known(),
  knownDay: (date: DateKey): DailyEntry | undefined => hers.known()?.knownDay(date),
  list: async (): Promise<DailyEntry[]> => (await hers.current()).list(),
  async saveMany(entries: DailyEntry[]): Promise<void> {
    const client = await hers.current();
    const before = client.known();
    const days = entries.map(({ date }) => date);
    const replaced = before?.filter(({ date }) => days.includes(date)) ?? [];
    try {
      await client.saveMany(entries);
      saved.notify();
    } finally {
      // Also when the reply got lost: the days may be kept all the same.
      if (!before || [...entries, ...replaced].some((entry) => hasAny(entry, signsOfPregnancy)))
        signsChanged.notify();
    }
  },
  onSaved: saved.subscribe,
  /** When a pregnancy test is logged or taken back, other things can be foreseen. */
  onSignsOfPregnancy: signsChanged.subscribe,
  clear() {
    hers.known()?.clear();
    hers.forget();
  },
};
