import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, dateDay, tehranDateKey } from 'domain/dateKeys';
import { createStore } from 'zustand';
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import type { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { saveChangedDays } from './changedDays';

type Repository = Pick<typeof dailyHealthRepository, 'get' | 'saveMany'>;

export const signedOutError =
  'ورودت به حساب تمام شده است. برای ورود دوباره بزن؛ تغییرها نگه داشته می‌شوند.';

const failures = {
  load: 'ثبت‌های این روز بارگذاری نشد. دوباره تلاش کن.',
  save: 'ذخیره انجام نشد. تغییرها هنوز در این فرم هستند؛ دوباره تلاش کن.',
};

const errorOf = (failure: unknown, kind: keyof typeof failures) =>
  ['UNAUTHENTICATED', 'AUTH_NOT_CONNECTED'].includes(failureCode(failure))
    ? signedOutError
    : failures[kind];

type DailyDrafts = {
  /** The day on screen. */
  date: DateKey;
  /** Every day that was loaded, as she has it now. */
  drafts: Record<DateKey, DailyEntry>;
  /** Days that differ from what is saved, the one changed first in front. */
  changed: DateKey[];
  error: string | undefined;
  saving: boolean;
  /** Reads the day on screen, unless it is there. */
  load: () => Promise<void>;
  retry: () => void;
  /**
   * For whoever comes back to the app and has changed nothing: today's log turns to the new day,
   * and the day is read anew, since another phone may have changed it.
   */
  refresh: () => Promise<void>;
  /** Turns to another day; days to come cannot be logged. */
  show: (date: DateKey) => void;
  moveDay: (count: number) => void;
  /** Changes the day on screen; a day that was not read stays as it is stored. */
  update: (change: (entry: DailyEntry) => Partial<DailyEntry>) => void;
  /** Saves all changed days together; whether that worked. */
  save: () => Promise<boolean>;
};

/** The day that was asked for, or today when it is no day or still to come. */
export function firstDay(asked: string | undefined): DateKey {
  const today = tehranDateKey();
  return asked && dateDay(asked) !== null && asked <= today ? asked : today;
}

const byDate = (entries: DailyEntry[]): Record<DateKey, DailyEntry> =>
  Object.fromEntries(entries.map((entry) => [entry.date, entry]));

/** Days being edited together. While they are saved, nothing about them can be changed. */
export const createDailyDrafts = (repository: Repository, asked?: string) =>
  createStore<DailyDrafts>((set, get) => {
    let latestLoad = 0;
    let today = tehranDateKey();
    /** Every day as it was when it was read or saved last. */
    let stored: Record<DateKey, DailyEntry> = {};

    async function read() {
      latestLoad += 1;
      const own = latestLoad;
      const { date } = get();
      const isAwaited = () => own === latestLoad && get().date === date;
      try {
        const entry = await repository.get(date);
        // What she has changed meanwhile is joined with it when she saves.
        if (!isAwaited() || get().changed.includes(date)) return;
        stored = { ...stored, [date]: entry };
        set({ drafts: { ...get().drafts, [date]: entry }, error: undefined });
      } catch (failure) {
        report(failure);
        if (isAwaited() && !get().drafts[date]) set({ error: errorOf(failure, 'load') });
      }
    }

    return {
      date: firstDay(asked),
      drafts: {},
      changed: [],
      error: undefined,
      saving: false,

      load: async () => {
        if (!get().drafts[get().date]) await read();
      },

      retry: () => {
        set({ error: undefined });
        get().load();
      },

      refresh: async () => {
        const { date, drafts, changed, saving } = get();
        if (changed.length > 0 || saving) return;
        const next = date === today ? tehranDateKey() : date;
        today = tehranDateKey();
        const shown = drafts[next];
        // The days that she doesn't see are read when she turns to them.
        set({ date: next, drafts: shown ? { [next]: shown } : {} });
        await read();
      },

      show: (date) => {
        const { saving, error } = get();
        if (saving || date > tehranDateKey()) return;
        // That a day could not be read says nothing about the next one.
        set({ date, error: error === failures.load ? undefined : error });
        get().load();
      },

      moveDay: (count) => get().show(addDateDays(get().date, count)),

      update: (change) => {
        const { date, drafts, changed, saving } = get();
        const entry = drafts[date];
        if (!entry || saving) return;
        set({
          drafts: { ...drafts, [date]: { ...entry, ...change(entry) } },
          changed: changed.includes(date) ? changed : [...changed, date],
        });
      },

      save: async () => {
        const { date, drafts, changed, saving } = get();
        if (saving || !drafts[date]) return false;
        set({ saving: true, error: undefined });
        // What is still being read is older than what she saves.
        latestLoad += 1;
        try {
          const saved = await saveChangedDays(
            repository,
            changed.flatMap((day) => {
              const [before, now] = [stored[day], drafts[day]];
              return before && now ? { read: before, now } : [];
            }),
          );
          stored = { ...stored, ...byDate(saved) };
          set({ drafts: { ...drafts, ...byDate(saved) }, changed: [], saving: false });
          return true;
        } catch (failure) {
          report(failure);
          set({ error: errorOf(failure, 'save'), saving: false });
          return false;
        }
      },
    };
  });
