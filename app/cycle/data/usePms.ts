import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { useReadingResource } from '@/core/useReadingResource';
import { pmsRepository } from './pms';
import { useCycle } from './useCycle';

/** The days before the period for a screen, read again whenever it gains focus. */
export function usePms() {
  const { today } = useCycle();
  const loader = useCallback(() => pmsRepository.getSnapshot(today), [today]);
  const resource = useReadingResource(loader);
  const retry = useRef(resource.retry);
  useEffect(() => {
    retry.current = resource.retry;
  });
  useFocusEffect(useCallback(() => retry.current(), []));
  return resource;
}
