import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { useReadingResource } from '@/core/useReadingResource';
import { isForeground, onForegroundChange } from '@/platform/foreground';
import { partnerRepository } from './partnerRepository';

const EVERY = 15_000;

/**
 * What is shared, renewed whenever the screen comes into view and, with `polling`, while it stays
 * there: the other person may change it on another phone.
 */
export function usePartner({ polling = true } = {}) {
  const partner = useReadingResource(partnerRepository.snapshot);
  const retry = useRef(partner.retry);
  useEffect(() => {
    retry.current = partner.retry;
  });
  useFocusEffect(
    useCallback(() => {
      retry.current();
      if (!polling) return;
      const timer = setInterval(() => isForeground() && retry.current(), EVERY);
      const unsubscribe = onForegroundChange((active) => active && retry.current());
      return () => {
        clearInterval(timer);
        unsubscribe();
      };
    }, [polling]),
  );
  return partner;
}
