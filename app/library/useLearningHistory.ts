import type { HistoryItem } from 'domain/api/reading';
import { useCallback } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { useFocusedResource } from '@/core/loading/useFocusedResource';
import { readingRepository } from './readingRepository';

/** What she has read so far, newest first. */
export function useLearningHistory() {
  const user = useAccountStore(({ account }) => account?.profile.userId);
  const loader = useCallback(
    async (): Promise<HistoryItem[]> => (user ? readingRepository.history() : []),
    [user],
  );
  return useFocusedResource(loader);
}
