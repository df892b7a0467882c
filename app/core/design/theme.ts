import { createContext, useContext } from 'react';
import { Appearance } from 'react-native';
import { darkColors } from './darkColors';
import { lightColors } from './lightColors';
import type { Palette } from './palettes';

export type ThemePreference = 'system' | 'light' | 'dark';

type ThemeValue = {
  colors: Palette;
  scheme: Palette['scheme'];
  preference: ThemePreference;
  setPreference: (choice: ThemePreference) => void;
  /** The choice kept on the phone has been read, so no screen will change its colours under her. */
  hydrated: boolean;
};

export const paletteOf = (scheme: string | null | undefined) =>
  scheme === 'dark' ? darkColors : lightColors;

const deviceColors = paletteOf(Appearance.getColorScheme());

/** What the device shows holds for a page that stands outside the app's own theme. */
export const ThemeContext = createContext<ThemeValue>({
  colors: deviceColors,
  scheme: deviceColors.scheme,
  preference: 'system',
  setPreference: () => {},
  hydrated: false,
});

export const useTheme = () => useContext(ThemeContext);

type StyleFactory<Styles> = (colors: Palette) => Styles;

const built = new WeakMap<StyleFactory<unknown>, Map<Palette, unknown>>();

/** A widget's styles in the current palette, built once a palette for the life of the app. */
export function useThemedStyles<Styles>(factory: StyleFactory<Styles>, palette?: Palette): Styles {
  const { colors } = useTheme();
  return stylesFor(factory, palette ?? colors);
}

function stylesFor<Styles>(factory: StyleFactory<Styles>, colors: Palette): Styles {
  const sheets = built.get(factory) ?? new Map<Palette, unknown>();
  built.set(factory, sheets);
  if (!sheets.has(colors)) sheets.set(colors, factory(colors));
  return sheets.get(colors) as Styles;
}
