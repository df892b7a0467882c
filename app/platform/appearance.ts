import { Appearance } from 'react-native';

/** Has the system's own dialogs, pickers and keyboard follow the app's appearance. */
export const setAppearance = (choice: 'system' | 'light' | 'dark') =>
  Appearance.setColorScheme(choice === 'system' ? 'unspecified' : choice);
