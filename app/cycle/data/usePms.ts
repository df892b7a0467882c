import { useCallback } from 'react';
import { useFocusedResource } from '@/core/useFocusedResource';
import { keepShown } from '@/core/useReadingResource';
import { pmsRepository } from './pmsRepository';
import { useCycle } from './useCycle';

/** The days before the period for a screen, read again whenever it gains focus. */
export function usePms() {
  const { today } = useCycle();
  const loader = useCallback(() => pmsRepository.getSnapshot(today), [today]);
  return useFocusedResource(loader, keepShown);
}
