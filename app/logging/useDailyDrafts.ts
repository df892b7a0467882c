import { parseISODate } from 'domain/dateKeys';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { useAppStore } from '@/core/account/appStore';
import { report } from '@/core/loading/report';
import { useReloadOnReturn } from '@/core/loading/useReloadOnReturn';
import { confirmLeaving } from '@/core/navigation/confirmLeaving';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useToday } from '@/core/useToday';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { createDailyDrafts, firstDay, signedOutError } from './dailyDrafts';
import { waitingDays } from './waitingDays';

/**
 * The days that an editor's screen has open, and the one way out of it. `typing` says that the
 * screen holds words which are in no day yet.
 */
export function useDailyDrafts(asked: string | undefined, typing = false) {
  const [store] = useState(
    () => waitingDays.known() ?? createDailyDrafts(dailyHealthRepository, asked),
  );
  const state = useStore(store);
  const opened = useEffectEvent(() => state.show(firstDay(asked)));
  useEffect(() => opened(), []);

  const unsaved = typing || state.changed.length > 0;
  useUnsavedWork(unsaved);
  useReloadOnReturn(() => {
    if (!unsaved) store.getState().refresh();
  });
  const close = async () => {
    if (store.getState().saving) return;
    if (unsaved && !(await confirmLeaving())) return;
    waitingDays.forget();
    leaveScreen();
  };
  const signedOut = state.error === signedOutError;
  /** The account leads her to the sign-in by itself once it finds that nobody is signed in. */
  const signIn = () => {
    waitingDays.keep(store);
    store.setState({ error: undefined });
    useAppStore.getState().hydrate().catch(report);
  };
  useHardwareBack(close);

  const entry = state.drafts[state.date];
  return {
    ...state,
    today: useToday(),
    day: parseISODate(state.date) ?? new Date(),
    entry: entry ?? emptyDailyEntry(state.date),
    loading: !entry,
    signedOut,
    retry: signedOut ? signIn : state.retry,
    close,
  };
}

export type EditedDays = ReturnType<typeof useDailyDrafts>;
