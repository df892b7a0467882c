import type { DateKey } from 'domain/dateKeys';
import { create } from 'zustand';
import { valueIn } from '@/core/loading/fromOutside';
import { createMutex } from '@/core/loading/mutex';
import { report } from '@/core/loading/report';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { parseAffinity, readOutcome, recordRead, type TopicAffinity } from './topicAffinity';

const keys = {
  seen: 'quorel.stories.seen',
  affinity: 'quorel.stories.affinity',
  rows: 'quorel.stories.rows',
} as const;
type Part = keyof typeof keys;

const MOST_SEEN = 40;
const MOST_ROWS = 30;

type Rows = Record<string, string[]>;
type StoryHistory = {
  loaded: boolean;
  /** Ids, newest first. */
  seen: string[];
  affinity: TopicAffinity;
  /** The stories that a day showed first, oldest row first. */
  rows: Rows;
  load: () => Promise<void>;
  saveRow: (key: string, ids: string[]) => void;
  markSeen: (id: string) => void;
  markRead: (topics: string[], furthest: number, reachable: number, day: DateKey) => void;
  clear: () => Promise<void>;
};

/** Writes follow each other, so that the device ends up with what memory held last. */
const inTurn = createMutex();

const read = async (part: Part) => valueIn(await getItem(keys[part]).catch(() => null));

const isText = (value: unknown): value is string => typeof value === 'string';

function storedRows(value: unknown): Rows {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return {};
  return Object.fromEntries(
    Object.entries(value).filter(([, ids]) => Array.isArray(ids) && ids.every(isText)),
  );
}

/** What the daily stories remember of her, on this device only. */
export const useStoryHistory = create<StoryHistory>((set, get) => {
  const store = (part: Part) =>
    inTurn(() => setItem(keys[part], JSON.stringify(get()[part]))).catch(report);
  /** A story may be opened before Today: what the device holds must not be replaced by it alone. */
  const onceLoaded = (change: () => void) => {
    if (get().loaded) change();
    else get().load().then(change);
  };
  return {
    loaded: false,
    seen: [],
    affinity: {},
    rows: {},

    load: async () => {
      if (get().loaded) return;
      const [seen, affinity, rows] = await inTurn(() =>
        Promise.all([read('seen'), read('affinity'), read('rows')]),
      );
      // Another load was faster, or she signed out meanwhile.
      if (get().loaded) return;
      set({
        loaded: true,
        seen: (Array.isArray(seen) ? seen : []).filter(isText),
        affinity: parseAffinity(affinity),
        rows: storedRows(rows),
      });
    },

    saveRow: (key, ids) => {
      const { [key]: old, ...others } = get().rows;
      if (old && old.join() === ids.join()) return;
      const kept = Object.entries(others).slice(1 - MOST_ROWS);
      set({ rows: { ...Object.fromEntries(kept), [key]: [...ids] } });
      store('rows');
    },

    markSeen: (id) =>
      onceLoaded(() => {
        const { seen } = get();
        if (seen[0] === id) return;
        set({ seen: [id, ...seen.filter((other) => other !== id)].slice(0, MOST_SEEN) });
        store('seen');
      }),

    markRead: (topics, furthest, reachable, day) =>
      onceLoaded(() => {
        const outcome = readOutcome(furthest, reachable);
        if (!outcome || topics.length === 0) return;
        set({ affinity: recordRead(get().affinity, topics, outcome, day) });
        store('affinity');
      }),

    clear: async () => {
      set({ loaded: true, seen: [], rows: {}, affinity: {} });
      await inTurn(() => Promise.allSettled(Object.values(keys).map(deleteItem)));
    },
  };
});
