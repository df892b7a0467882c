import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { create } from 'zustand';

type Request = { previousStart: DateKey | null };

/** Carries one wish from the screen that changed the journal to Today: show what became of it. */
export const useCycleRefresh = create<{
  request: Request | null;
  begin: (previousStart: DateKey | null) => void;
  clear: () => void;
}>((set) => ({
  request: null,
  begin: (previousStart) => set({ request: { previousStart } }),
  clear: () => set({ request: null }),
}));

/** The estimated start that a change of the journal may move. */
export function nextPeriodStart(snapshot: CycleSnapshot | null | undefined): DateKey | null {
  if (!snapshot) return null;
  return snapshot.prediction.window?.start ?? snapshot.prediction.periodStart;
}
