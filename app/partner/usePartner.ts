import type { PartnerSnapshot } from 'domain/api/partner';
import { tehranDateKey } from 'domain/dateKeys';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { failureCode } from '@/core/loading/failureCode';
import { useFocusedResource } from '@/core/loading/useFocusedResource';
import { isForeground, onForegroundChange } from '@/platform/foreground';
import { partnerRepository } from './partnerRepository';

const EVERY = 15_000;

/** Without a connection, what this screen read last stays for the rest of its day. */
function createReader() {
  let last: { day: string; snapshot: PartnerSnapshot } | undefined;
  return async () => {
    const day = tehranDateKey();
    try {
      last = { day, snapshot: await partnerRepository.snapshot() };
      return { snapshot: last.snapshot, isOld: false };
    } catch (failure) {
      if (failureCode(failure) !== 'NETWORK_ERROR' || last?.day !== day) throw failure;
      return { snapshot: last.snapshot, isOld: true };
    }
  };
}

/**
 * What is shared, renewed whenever the screen comes into view and, with `polling`, while it stays
 * there: the other person may change it on another phone.
 */
export function usePartner({ polling = true } = {}) {
  const [reader] = useState(createReader);
  const { data, ...partner } = useFocusedResource(reader);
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
  return { ...partner, data: data?.snapshot, isOld: data?.isOld ?? false };
}
