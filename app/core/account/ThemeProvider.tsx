/*
 * Decides the app's theme and supplies it through ThemeContext. loadTheme fills a small store from
 * the phone, and the provider prefers the account's theme to that value, with the phone's own
 * scheme behind "system". A new choice goes to the phone when signed out; when signed in it goes
 * through the account store first.
 */
import { type ReactNode, useEffect } from 'react';
import { useColorScheme } from 'react-native';
import { create } from 'zustand';
import { setAppearance } from '@/platform/appearance';
import { showDialog } from '@/platform/dialogs';
import { getItem, setItem } from '@/platform/secureStore';
import { paletteOf, ThemeContext, type ThemePreference } from '../design/theme';
import { report } from '../loading/report';
import { useAccountStore } from './accountStore';

const KEY = 'quorel.theme';

const isPreference = (value: string | null): value is ThemePreference =>
  value === 'system' || value === 'light' || value === 'dark';

/**
 * Kept outside the component so that loadTheme can fill it without the provider being mounted.
 */
const useDeviceTheme = create<{ onDevice: ThemePreference; hydrated: boolean }>(() => ({
  onDevice: 'system',
  hydrated: false,
}));

/** Reads the choice kept on the phone, once a launch. */
export async function loadTheme() {
  // A failed read counts as nothing stored, so hydrated becomes true in that case too.
  const stored = await getItem(KEY).catch(() => null);
  useDeviceTheme.setState({ onDevice: isPreference(stored) ? stored : 'system', hydrated: true });
}

/**
 * The state changes before the write ends; if the write fails, the choice still holds for this
 * run.
 */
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
    // Read at the moment of the choice, since values from the last render could be out of date.
    const { connected, busy } = useAccountStore.getState();
    if (!connected) {
      keepOnDevice(choice);
      return;
    }
    if (busy) return;
    try {
      // The account goes first: if it refuses, the phone must not keep a choice that was not
      // accepted.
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
    // The revision read earlier goes back as expectedRevision, and the other settings are sent
    // along unchanged.
    const { revision, ...settings } = account.settings;
    return repository.updateSettings({ ...settings, theme, expectedRevision: revision });
  });
