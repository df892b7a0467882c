import type { DailyEntry } from 'domain/api/daily';
import { useCallback } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { useFocusedResource } from '@/core/useFocusedResource';
import { keepShown } from '@/core/useReadingResource';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { dailyHealthRepository } from '@/cycle/data/dailyHealthRepository';

/** Every day she logged, while a screen needs them for its symptom marks. */
export function useCalendarEntries(enabled: boolean) {
  const user = useAccountStore(({ account }) => account?.profile.userId);
  const context = useAccountStore(({ account }) => account?.context?.id);
  const loader = useCallback(
    async (): Promise<DailyEntry[]> =>
      enabled && user && context ? dailyHealthRepository.list() : [],
    [enabled, user, context],
  );
  const resource = useFocusedResource(loader, keepShown);
  useReloadOnReturn(resource.retry);
  return resource;
}
