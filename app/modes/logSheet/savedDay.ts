import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { createStore } from 'zustand';
import { report } from '@/core/loading/report';
import type { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { joinDay, saveChangedDays } from '@/logging/changedDays';

type Repository = Pick<typeof dailyHealthRepository, 'get' | 'saveMany'>;

export type SavedDay = {
  /** The day as she sees it, with what is still being saved. */
  entry: DailyEntry | undefined;
  failure: 'load' | 'save' | undefined;
  saving: boolean;
  load: () => Promise<unknown>;
  /** Changes the day at once and saves it in its turn; whether that worked. */
  save: (change: Partial<DailyEntry>) => Promise<boolean>;
  /** Waits for the saves that are under way; whether the last one worked, if there are any. */
  settled: () => Promise<boolean | undefined>;
};

/** A failed save is followed by a fresh reading at once; its message stays until it can be read. */
const MESSAGE_MS = 4000;

/**
 * One day that is saved after every change. Saves run one by one and each builds on the revision
 * that the one before it received, so that quick presses don't get into each other's way.
 */
export const createSavedDay = (repository: Repository, date: DateKey) =>
  createStore<SavedDay>((set, get) => {
    let stored: DailyEntry | undefined;
    /** The day as she had it when it was stored: what another phone logged may be missing. */
    let seen: DailyEntry | undefined;
    let latest: Promise<boolean> | undefined;
    let outcome: Promise<boolean> | undefined;

    /** Whether the day is known as it is stored. */
    async function load() {
      const before = latest;
      if (get().failure === 'load') set({ failure: undefined });
      try {
        const entry = await repository.get(date);
        if (latest !== before) return false;
        stored = entry;
        seen = entry;
        set({ entry, failure: get().failure === 'save' ? 'save' : undefined });
        return true;
      } catch (failure) {
        report(failure);
        // That a save failed matters more to her.
        if (latest === before) set({ failure: get().failure ?? 'load' });
        return false;
      }
    }

    /**
     * Another phone may have changed the day meanwhile. Or the change was kept and only the reply
     * got lost: whoever is told to choose again would then take it back.
     */
    async function recover(own: typeof latest, change: Partial<DailyEntry>) {
      set({ entry: stored, failure: 'save' });
      if (!(await load())) return false;
      const isKept = holds(stored, change);
      if (isKept) set({ failure: undefined });
      else setTimeout(() => latest === own && set({ failure: undefined }), MESSAGE_MS);
      return isKept;
    }

    async function send(entry: DailyEntry) {
      if (!stored || !seen) return false;
      const now = joinDay({ read: seen, now: entry }, stored);
      try {
        [stored] = await saveChangedDays(repository, [{ read: stored, now }]);
        seen = entry;
        return true;
      } catch (failure) {
        report(failure);
        return false;
      }
    }

    return {
      entry: undefined,
      failure: undefined,
      saving: false,
      load,
      async save(change) {
        const { entry } = get();
        if (!entry) return false;
        const next = { ...entry, ...change };
        set({ entry: next, failure: undefined, saving: true });
        const own = (latest ?? Promise.resolve(true)).then(() => send(next));
        latest = own;
        outcome = own.then((saved) => {
          if (latest !== own) return saved;
          set({ saving: false });
          if (!saved) return recover(own, change);
          seen = stored;
          set({ entry: stored });
          return true;
        });
        return outcome;
      },
      settled: async () => (get().saving ? outcome : undefined),
    };
  });

const holds = (stored: DailyEntry | undefined, change: Partial<DailyEntry>) =>
  JSON.stringify({ ...stored, ...change }) === JSON.stringify(stored);
