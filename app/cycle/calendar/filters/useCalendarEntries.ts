import type { DailyEntry } from 'domain/api/daily';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { useReadingResource } from '@/core/useReadingResource';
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
  const resource = useReadingResource(loader);
  const retry = useRef(resource.retry);
  useEffect(() => {
    retry.current = resource.retry;
  });
  useFocusEffect(useCallback(() => retry.current(), []));
  return resource;
}
