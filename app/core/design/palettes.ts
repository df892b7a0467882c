import type { lightColors } from './lightColors';

type AnyColour<T> = T extends string ? string : { readonly [K in keyof T]: AnyColour<T[K]> };

/** The colours of one appearance; both palettes have the same keys. */
export type Palette = AnyColour<Omit<typeof lightColors, 'scheme'>> & {
  readonly scheme: 'light' | 'dark';
};
