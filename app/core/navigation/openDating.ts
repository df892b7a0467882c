import { router } from 'expo-router';

/** Asks how far her pregnancy is, and nothing else. */
export const openDating = () =>
  router.push({
    pathname: '/(app)/experience-switch',
    params: { mode: 'pregnancy', dating: '1' },
  });
