import type { View } from 'react-native';

/** On a phone no key leads from one control to the next. */
export const holdFocus = (_view: View | null) => () => {};
