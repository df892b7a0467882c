import { router } from 'expo-router';

/** Asks whether her pregnancy has ended, and how. */
export const openPregnancyEnd = () =>
  router.push({ pathname: '/(app)/experience-switch', params: { mode: 'cycle' } });
