import { useCallback, useEffect } from 'react';
import { useFocusedResource } from '@/core/loading/useFocusedResource';
import { useReloadOnReturn } from '@/core/loading/useReloadOnReturn';
import { useToday } from '@/core/useToday';
import { cycleJournalRepository } from './cycleJournalRepository';

/** Today's cycle for a screen, renewed whenever it may have changed. */
export function useCycle() {
  const today = useToday();
  const loader = useCallback(() => cycleJournalRepository.getSnapshot(today), [today]);
  const resource = useFocusedResource(loader, cycleJournalRepository.known);
  const { retry } = resource;
  useEffect(() => cycleJournalRepository.subscribe(retry), [retry]);
  useReloadOnReturn(retry);
  return { ...resource, today };
}
