import type { ReadingEntry } from 'domain/api/content';
import { create } from 'zustand';
import { report } from '@/core/loading/report';
import { singleFlight } from '@/core/loading/singleFlight';
import { readingRepository } from './readingRepository';

type Saved = {
  /** Whose saved articles these are. */
  owner: string | null;
  entries: ReadingEntry[];
  loaded: boolean;
  loading: boolean;
  /** The last refresh failed. */
  error: boolean;
  /** Articles that are being saved or removed, by id. */
  busy: Record<string, boolean>;
};

type ReadingStore = Saved & {
  refresh: () => Promise<void>;
  /** Saves an article or, when it is saved, removes it. */
  toggle: (entry: ReadingEntry) => Promise<void>;
  clear: () => void;
};

const nothing: Saved = {
  owner: null,
  entries: [],
  loaded: false,
  loading: false,
  error: false,
  busy: {},
};

/** The articles that she saved, the same on every screen. */
export const useReadingState = create<ReadingStore>((set, get) => {
  // Replies to somebody who has left change nothing any more.
  let clears = 0;
  let changes = 0;

  const refresh = singleFlight(async () => {
    const begun = clears;
    const owner = await readingRepository.owner();
    if (clears !== begun) return;
    const isNew = owner !== get().owner;
    set({ loading: true, error: false, ...(isNew && { owner, entries: [], loaded: false }) });
    try {
      let entries: ReadingEntry[];
      let known: number;
      // A list from before a change would undo it on the screen.
      do {
        known = changes;
        entries = await readingRepository.bookmarks();
      } while (known !== changes);
      if (clears === begun) set({ entries, loaded: true });
    } catch (failure) {
      report(failure);
      if (clears === begun) set({ error: true });
    }
    if (clears === begun) set({ loading: false });
  });

  return {
    ...nothing,

    refresh,

    async toggle(entry) {
      const { id } = entry;
      if (get().busy[id]) return;
      const setBusy = (busy: boolean) => set((state) => ({ busy: { ...state.busy, [id]: busy } }));
      setBusy(true);
      try {
        const owner = await readingRepository.owner();
        if (!owner) throw new Error('AUTH_REQUIRED');
        const held = get();
        if (owner !== held.owner || !held.loaded || held.error) await held.refresh();
        const { loaded, error, entries } = get();
        if (!loaded || error) throw new Error('READING_UNAVAILABLE');
        const saved = !entries.some((other) => other.id === id);
        await readingRepository.setBookmark(id, saved, owner);
        if (get().owner !== owner) return;
        changes += 1;
        set((state) => {
          const others = state.entries.filter((other) => other.id !== id);
          return { entries: saved ? [entry, ...others] : others };
        });
      } finally {
        setBusy(false);
      }
    },

    clear() {
      clears += 1;
      refresh.forget();
      set(nothing);
    },
  };
});
