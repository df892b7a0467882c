import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';

/** Opens a past cycle by its first day, or the one in progress. */
export const openCycle = (past?: DateKey) =>
  router.push({
    pathname: '/(app)/cycle-detail',
    params: past ? { current: '0', date: past } : {},
  });
