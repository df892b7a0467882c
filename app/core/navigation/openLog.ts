import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';

/** Opens the day's log, at one of its cards when asked. */
export const openLog = (date: DateKey, metric?: 'weight' | 'medications') =>
  router.push({ pathname: '/(app)/symptoms', params: metric ? { date, metric } : { date } });
