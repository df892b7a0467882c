import type { ViewProps } from 'react-native';

/** In a browser a button is pressed; only tabs and options are selected. */
export const chosenState = (chosen?: boolean) => ({ 'aria-pressed': chosen }) as ViewProps;
