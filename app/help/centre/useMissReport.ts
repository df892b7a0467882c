import { useEffect } from 'react';
import { helpRepository } from '../helpRepository';

const STILL_TYPING = 1200;

/** Reports a search that went on finding nothing, so that the missing help gets written. */
export function useMissReport(query: string, found: number, outOf: number) {
  useEffect(() => {
    if (query.length < 2 || found > 0 || outOf === 0) return;
    const timer = setTimeout(() => helpRepository.reportMiss(query), STILL_TYPING);
    return () => clearTimeout(timer);
  }, [query, found, outOf]);
}
