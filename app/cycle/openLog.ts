import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';

/** Opens the day's log, at one of its measurements when asked. */
export const openLog = (date: DateKey, metric?: 'weight') =>
  router.push({ pathname: '/(app)/symptoms', params: metric ? { date, metric } : { date } });
