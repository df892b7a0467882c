import type { ViewProps } from 'react-native';

/** Tells the screen reader whether a button is the chosen one. */
export const chosenState = (chosen?: boolean): ViewProps => ({ 'aria-selected': chosen });
