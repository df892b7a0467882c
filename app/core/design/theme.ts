import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { Appearance, useColorScheme } from 'react-native';
import { create } from 'zustand';
import { setAppearance } from '@/platform/appearance';
import { showDialog } from '@/platform/dialogs';
import { getItem, setItem } from '@/platform/secureStore';
import { useAccountStore } from '../account/accountStore';
import { report } from '../loading/report';
import { darkColors } from './darkColors';
import { lightColors } from './lightColors';
import type { Palette } from './palettes';

const KEY = 'quorel.theme';

export type ThemePreference = 'system' | 'light' | 'dark';

const isPreference = (value: string | null): value is ThemePreference =>
  value === 'system' || value === 'light' || value === 'dark';

type ThemeValue = {
  colors: Palette;
  scheme: Palette['scheme'];
  preference: ThemePreference;
  setPreference: (choice: ThemePreference) => void;
  /** The choice kept on the phone has been read, so no screen will change its colours under her. */
  hydrated: boolean;
};

const paletteOf = (scheme: string | null | undefined) =>
  scheme === 'dark' ? darkColors : lightColors;

const deviceColors = paletteOf(Appearance.getColorScheme());

/** What the device shows holds for a page that stands outside the app's own theme. */
const ThemeContext = createContext<ThemeValue>({
  colors: deviceColors,
  scheme: deviceColors.scheme,
  preference: 'system',
  setPreference: () => {},
  hydrated: false,
});

export const useTheme = () => useContext(ThemeContext);

const useDeviceTheme = create<{ onDevice: ThemePreference; hydrated: boolean }>(() => ({
  onDevice: 'system',
  hydrated: false,
}));

/** Reads the choice kept on the phone, once a launch. */
export async function loadTheme() {
  const stored = await getItem(KEY).catch(() => null);
  useDeviceTheme.setState({ onDevice: isPreference(stored) ? stored : 'system', hydrated: true });
}

function keepOnDevice(onDevice: ThemePreference) {
  useDeviceTheme.setState({ onDevice });
  setItem(KEY, onDevice).catch(report);
}

/** The account's choice holds while she is signed in; the phone remembers the last one. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const { onDevice, hydrated } = useDeviceTheme();
  const inAccount = useAccountStore(({ account }) => account?.settings.theme);
  const system = useColorScheme();
  const preference = inAccount ?? onDevice;
  const colors = paletteOf(preference === 'system' ? system : preference);

  useEffect(() => setAppearance(preference), [preference]);

  const setPreference = async (choice: ThemePreference) => {
    const { connected, busy } = useAccountStore.getState();
    if (!connected) {
      keepOnDevice(choice);
      return;
    }
    if (busy) return;
    try {
      await saveInAccount(choice);
      keepOnDevice(choice);
    } catch (failure) {
      report(failure);
      showDialog({
        title: 'ذخیرهٔ ظاهر انجام نشد',
        message: 'برای بررسی اتصال و دریافت دوبارهٔ تنظیمات، حساب کاربری را باز کن.',
      });
    }
  };

  return (
    <ThemeContext value={{ colors, scheme: colors.scheme, preference, setPreference, hydrated }}>
      {children}
    </ThemeContext>
  );
}

const saveInAccount = (theme: ThemePreference) =>
  useAccountStore.getState().write((repository, account) => {
    const { revision, ...settings } = account.settings;
    return repository.updateSettings({ ...settings, theme, expectedRevision: revision });
  });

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
