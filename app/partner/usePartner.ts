import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useFocusedResource } from '@/core/useFocusedResource';
import { isForeground, onForegroundChange } from '@/platform/foreground';
import { partnerRepository } from './partnerRepository';

const EVERY = 15_000;

/**
 * What is shared, renewed whenever the screen comes into view and, with `polling`, while it stays
 * there: the other person may change it on another phone.
 */
export function usePartner({ polling = true } = {}) {
  const partner = useFocusedResource(partnerRepository.snapshot);
  const { retry } = partner;
  useFocusEffect(
    useCallback(() => {
      if (!polling) return;
      const timer = setInterval(() => isForeground() && retry(), EVERY);
      const unsubscribe = onForegroundChange((active) => active && retry());
      return () => {
        clearInterval(timer);
        unsubscribe();
      };
    }, [polling, retry]),
  );
  return partner;
}
