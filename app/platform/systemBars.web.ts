import type { NavigationBar as Bar } from 'expo-navigation-bar';

/** A browser draws nothing over the page. */
export const StatusBar = (_bar: Parameters<typeof Bar>[0]) => null;
export { StatusBar as NavigationBar };
