import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, dateDay, tehranDateKey } from 'domain/dateKeys';
import { createStore } from 'zustand';
import { failureCode } from '@/core/failureCode';
import type { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';

type Repository = Pick<typeof dailyHealthRepository, 'get' | 'saveMany'>;

const failures = {
  load: 'ثبت‌های این روز بارگذاری نشد. دوباره تلاش کن.',
  conflict:
    'ثبت یکی از روزها تغییر کرده است. از فرم خارج شو و دوباره بازش کن تا اطلاعات تازه را ببینی.',
  save: 'ذخیره انجام نشد. تغییرها هنوز در این فرم هستند؛ دوباره تلاش کن.',
};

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
  /** Turns to another day; days to come cannot be logged. */
  show: (date: DateKey) => void;
  moveDay: (count: number) => void;
  /** Changes the day on screen; a day that was not read stays as it is stored. */
  update: (change: (entry: DailyEntry) => Partial<DailyEntry>) => void;
  /** Saves all changed days together; whether that worked. */
  save: () => Promise<boolean>;
};

/** The day that was asked for, or today when it is no day or still to come. */
function firstDay(asked: string | undefined): DateKey {
  const today = tehranDateKey();
  return asked && dateDay(asked) !== null && asked <= today ? asked : today;
}

/** Days being edited together. While they are saved, nothing about them can be changed. */
export const createDailyDrafts = (repository: Repository, asked?: string) =>
  createStore<DailyDrafts>((set, get) => {
    let latestLoad = 0;
    return {
      date: firstDay(asked),
      drafts: {},
      changed: [],
      error: undefined,
      saving: false,

      load: async () => {
        latestLoad += 1;
        const own = latestLoad;
        const { date, drafts } = get();
        if (drafts[date]) return;
        try {
          const entry = await repository.get(date);
          if (own !== latestLoad) return;
          set({ drafts: { ...get().drafts, [date]: entry }, error: undefined });
        } catch {
          if (own === latestLoad) set({ error: failures.load });
        }
      },

      retry: () => {
        set({ error: undefined });
        get().load();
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
        try {
          // The repository notes each day's new revision in its draft.
          await repository.saveMany(changed.flatMap((day) => drafts[day] ?? []));
          set({ changed: [], saving: false });
          return true;
        } catch (error) {
          const stale = failureCode(error) === 'REVISION_CONFLICT';
          set({ error: stale ? failures.conflict : failures.save, saving: false });
          return false;
        }
      },
    };
  });
