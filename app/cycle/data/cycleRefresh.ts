import type { CyclePrediction } from 'domain/api/cycle';
import { create } from 'zustand';

/** The cycle in progress and its estimated end, as they were before a change of the journal. */
export type CycleBefore = Pick<CyclePrediction, 'anchorStart' | 'periodStart'>;

/** Carries one wish from the screen that changed the journal to Today: show what became of it. */
export const useCycleRefresh = create<{
  request: CycleBefore | null;
  begin: (before: CycleBefore) => void;
  clear: () => void;
}>((set) => ({
  request: null,
  begin: (request) => set({ request }),
  clear: () => set({ request: null }),
}));
