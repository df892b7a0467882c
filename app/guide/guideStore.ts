import { create } from 'zustand';
import { createMutex } from '@/core/loading/mutex';
import { report } from '@/core/loading/report';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { emptyRecord, type GuideRecord, parseGuideRecord } from './guideRecord';
import type { TipId } from './tips';

const GUIDE_KEY = 'quorel.guide.v1';
const MOST_VIEWED = 10;

export type GuideTask =
  | 'log-period'
  | 'log-symptoms'
  | 'check-in'
  | 'open-calendar'
  | 'ask-assistant'
  | 'read-article'
  | 'set-reminder'
  | 'view-report';

type GuideState = GuideRecord & {
  /** The phone's record has been read. */
  ready: boolean;
  /** The one tip or tour that may show now. */
  activeTip: TipId | null;
  /** Help articles opened since the app started, the latest last. */
  viewedHelp: string[];
};

type GuideStore = GuideState & {
  hydrate: () => Promise<void>;
  markDone: (task: GuideTask) => void;
  /** Her first steps are all before her again. */
  startOver: () => void;
  /** Whether the tip may show now: one at a time, and none that she has dismissed. */
  claimTip: (id: TipId) => boolean;
  releaseTip: (id: TipId) => void;
  dismissTip: (id: TipId) => void;
  resetTips: () => void;
  setHidden: (hidden: boolean) => void;
  noteViewedHelp: (id: string) => void;
  clear: () => Promise<void>;
};

type Change = (record: GuideRecord) => Partial<GuideRecord>;

const withOnce = <Id extends string>(ids: string[], id: Id) =>
  ids.includes(id) ? ids : [...ids, id];

const recordOf = ({ done, seenTips, hidden, celebrated }: GuideRecord): GuideRecord => ({
  done,
  seenTips,
  hidden,
  celebrated,
});

/** Remembers on this phone which first steps she has done and which tips she has seen. */
export const useGuide = create<GuideStore>((set, get) => {
  const inTurn = createMutex();
  let reading: Promise<void> | undefined;
  /** Made before the phone's record was read; they are made again on top of it. */
  let early: Change[] = [];

  const store = () => {
    const text = JSON.stringify(recordOf(get()));
    inTurn(() => setItem(GUIDE_KEY, text)).catch(report);
  };
  const change = (make: Change) => {
    set(make(get()));
    if (get().ready) store();
    else early.push(make);
  };
  const read = async () => {
    let record = parseGuideRecord(await getItem(GUIDE_KEY).catch(() => null));
    for (const make of early) record = { ...record, ...make(record) };
    set({ ...record, ready: true });
    if (early.length > 0) store();
    early = [];
  };
  const free = (id: TipId) => {
    if (get().activeTip === id) set({ activeTip: null });
  };

  return {
    ...emptyRecord,
    ready: false,
    activeTip: null,
    viewedHelp: [],

    hydrate: () => {
      reading ??= read();
      return reading;
    },

    markDone: (task) => {
      if (!get().done.includes(task)) change(({ done }) => ({ done: withOnce(done, task) }));
    },

    startOver: () => change(() => ({ done: [], celebrated: false })),

    claimTip: (id) => {
      const { ready, seenTips, activeTip } = get();
      if (!ready || seenTips.includes(id) || (activeTip ?? id) !== id) return false;
      if (!activeTip) set({ activeTip: id });
      return true;
    },

    releaseTip: free,

    dismissTip: (id) => {
      change(({ seenTips }) => ({ seenTips: withOnce(seenTips, id) }));
      free(id);
    },

    resetTips: () => {
      set({ activeTip: null });
      change(() => ({ seenTips: [], hidden: false }));
    },

    setHidden: (hidden) => change(() => ({ hidden })),

    noteViewedHelp: (id) => {
      const others = get().viewedHelp.filter((other) => other !== id);
      set({ viewedHelp: [...others, id].slice(-MOST_VIEWED) });
    },

    clear: async () => {
      // A reading that is still on its way would bring back what is cleared here.
      await reading;
      early = [];
      set({ ...emptyRecord, activeTip: null, viewedHelp: [] });
      await inTurn(() => deleteItem(GUIDE_KEY)).catch(report);
    },
  };
});

/** Called right after she has really done the thing. */
export const markGuideTask = (task: GuideTask) => useGuide.getState().markDone(task);
