import { parseISODate } from 'domain/dateKeys';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { confirmLeaving } from '@/core/confirmLeaving';
import { leaveScreen } from '@/core/leaveScreen';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { useToday } from '@/core/useToday';
import { emptyDailyEntry } from '@/cycle/data/dailyEntry';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { createDailyDrafts } from './dailyDrafts';

/**
 * The days that an editor's screen has open, and the one way out of it. `typing` says that the
 * screen holds words which are in no day yet.
 */
export function useDailyDrafts(asked: string | undefined, typing = false) {
  const [store] = useState(() => createDailyDrafts(dailyHealthRepository, asked));
  const state = useStore(store);
  useEffect(() => {
    store.getState().load();
  }, [store]);

  const unsaved = typing || state.changed.length > 0;
  useUnsavedWork(unsaved);
  useReloadOnReturn(() => {
    if (!unsaved) store.getState().refresh();
  });
  const close = async () => {
    if (store.getState().saving) return;
    if (!unsaved || (await confirmLeaving())) leaveScreen();
  };
  useHardwareBack(() => {
    close();
    return true;
  });

  const entry = state.drafts[state.date];
  return {
    ...state,
    today: useToday(),
    day: parseISODate(state.date) ?? new Date(),
    entry: entry ?? emptyDailyEntry(state.date),
    loading: !entry,
    close,
  };
}

export type EditedDays = ReturnType<typeof useDailyDrafts>;
