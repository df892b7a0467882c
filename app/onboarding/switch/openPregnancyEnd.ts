import { router } from 'expo-router';

/** Asks whether her pregnancy has ended, and how. */
export const openPregnancyEnd = () =>
  router.push({ pathname: '/(app)/experience-switch', params: { mode: 'cycle' } });

/** Asks again on which day her last pregnancy ended, and nothing else. */
export const openEndingDay = () =>
  router.push({ pathname: '/(app)/experience-switch', params: { ending: '1' } });
