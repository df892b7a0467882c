import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';

/** Opens the period editor, at the month of a day when asked. */
export const openPeriodEditor = (date?: DateKey) =>
  router.push({ pathname: '/(app)/log-period', params: date ? { date } : {} });
