import type { ViewProps } from 'react-native';

/** Names a button that also shows a value, which its name alone would keep from the screen reader. */
export const spokenValue = (name: string, value: string): ViewProps => ({
  'aria-label': name,
  'aria-valuetext': value,
});
