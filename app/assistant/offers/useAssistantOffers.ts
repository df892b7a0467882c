/*
 * Gathers the mode, the cycle data and the diary entries, and passes them with the given threads
 * to `assistantOffers`. The offers stay empty until both sources have loaded without an error that
 * counts.
 */
import type { AssistantThreadSummary } from 'domain/api/assistant';
import { useAppStore } from '@/core/account/appStore';
import { useCycle } from '@/cycle/data/useCycle';
import { useDailyEntries } from '@/diary/useDailyEntries';
import { assistantOffers } from './offers';

/** Today's offers, chosen on the phone; they follow her records, her conversations and the day. */
export function useAssistantOffers(threads: AssistantThreadSummary[]) {
  const mode = useAppStore(({ experience }) => experience);
  const cycle = useCycle();
  const daily = useDailyEntries();
  const { today } = cycle;
  const loading = cycle.loading || daily.loading;
  // A cycle error is ignored while earlier data is still at hand; a diary error always counts.
  const error = (cycle.error && !cycle.data) || daily.error;
  const symptoms = daily.entries.get(today)?.symptoms ?? [];
  return {
    offers:
      loading || error
        ? []
        : assistantOffers({ today, mode, symptoms, snapshot: cycle.data, threads }),
    loading,
    error,
    refresh: () => {
      cycle.retry();
      daily.retry();
    },
  };
}
