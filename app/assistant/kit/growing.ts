import type { TextStyle } from 'react-native';

/** A field as high as its text. A phone makes it so by itself, a browser is told. */
export const growing = { fieldSizing: 'content' } as TextStyle;
