import type { CycleSnapshot } from 'domain/api/cycle';
import { positiveTest } from './positiveTest';
import { useDailyEntries } from './useDailyEntries';

/** Whether she logged a positive pregnancy test since her last period. */
export function useTested(snapshot: CycleSnapshot | undefined): boolean {
  const { entries } = useDailyEntries();
  return positiveTest(entries.values(), snapshot?.prediction.anchorStart) !== undefined;
}
