import type { DailyEntry } from 'domain/api/daily';
import { type DateKey, dateDay, tehranDateKey } from 'domain/dateKeys';

/**
 * Days kept in memory alone, for use without a back end. Nobody outside holds what is stored.
 * @public
 */
export function createDailyHealthRepository(clock: () => Date = () => new Date()) {
  const days = new Map<DateKey, DailyEntry>();
  return {
    async get(date: DateKey): Promise<DailyEntry | null> {
      const entry = days.get(date);
      return entry ? copyOf(entry) : null;
    },

    /** Oldest first. */
    async list(): Promise<DailyEntry[]> {
      return [...days.keys()].sort().map((date) => copyOf(days.get(date) as DailyEntry));
    },

    /** Stores all of the entries or, when one of them cannot be, none. */
    async saveMany(entries: DailyEntry[]): Promise<void> {
      const today = tehranDateKey(clock());
      if (!entries.every((entry) => entry.date <= today && isSound(entry)))
        throw new Error('INVALID_DAILY_ENTRY');
      for (const entry of entries) days.set(entry.date, copyOf(entry));
    },

    clear: () => days.clear(),
  };
}

const copyOf = (entry: DailyEntry): DailyEntry => ({
  ...entry,
  symptoms: [...entry.symptoms],
  medications: [...entry.medications],
  ...(entry.checkIn && { checkIn: { ...entry.checkIn } }),
});

const isSound = ({ date, waterGlasses, revision, ...others }: DailyEntry): boolean =>
  dateDay(date) !== null &&
  Number.isInteger(waterGlasses) &&
  waterGlasses >= 0 &&
  Object.values(others).every(
    (value) => typeof value !== 'number' || (Number.isFinite(value) && value > 0),
  );
