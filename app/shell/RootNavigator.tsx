import { Stack, useSegments } from 'expo-router';
import {
  DarkTheme,
  DefaultTheme,
  ThemeProvider as NavigationTheme,
} from 'expo-router/react-navigation';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme } from '@/core/design/theme';
import { LaunchCompleteContext } from '@/core/navigation/launch';
import { DialogHost } from '@/core/widgets/sheets/DialogHost';
import { Concealed } from '@/platform/Concealed';
import { GestureHandlerRootView } from '@/platform/gestures';
import { OverlayHost, useOverlayOpen } from '@/platform/overlay';
import { NavigationBar, StatusBar } from '@/platform/systemBars';
import { useAppUpdate } from '@/releases/appUpdateStore';
import { AppLockGate, useLockShown, useUndrawn } from '@/settings/lock/AppLockGate';
import { AppUpdateLifecycle } from './AppUpdateLifecycle';
import { containedScreen } from './FailedPage';
import { later, loadLaterScreens } from './later';
import { BrandSplash } from './splash/BrandSplash';
import { useStartUp } from './startUp';

/** The first screen has the processor to itself for so long. */
const LATER_MS = 1500;

const LockPrompt = later(({ settings }) => settings.LockPrompt);

/**
 * The launch gate: the brand splash covers everything until the first screen can be drawn whole.
 * Beside the screens stands what lives as long as the app.
 */
export function RootNavigator() {
  const { colors, hydrated } = useTheme();
  const [launchColors] = useState(colors);
  const { loaded, failed, run } = useStartUp();
  const [splash, setSplash] = useState(true);
  const [laidOut, setLaidOut] = useState(false);
  const phaseKnown = useAppStore(({ phase }) => phase !== 'boot');
  const releaseChecked = useAppUpdate(({ checkedAt }) => checkedAt > 0);
  // The back end may no longer talk to this build: what then stops the launch is the update gate's
  // to tell, and it lies beneath the splash.
  const outdated = useAppUpdate(({ snapshot }) => snapshot?.status === 'required') && failed;
  const routeKnown = useSegments().length > 0;
  const covered = useOverlayOpen();
  const locked = useLockShown();
  const undrawn = useUndrawn();
  const drawable = loaded && hydrated && phaseKnown;
  useEffect(() => {
    if (splash) return;
    const timer = setTimeout(loadLaterScreens, LATER_MS);
    return () => clearTimeout(timer);
  }, [splash]);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <LaunchCompleteContext value={!splash}>
        <SystemColors colors={splash ? launchColors : colors} launching={splash} />
        {/* The app lock lies above every screen, sheet and dialog; the splash above the lock. */}
        <Concealed
          when={(splash && !outdated) || locked}
          style={[styles.fill, undrawn && styles.undrawn]}
        >
          {drawable && (
            <Concealed
              role="main"
              when={covered}
              style={styles.fill}
              onLayout={() => setLaidOut(true)}
            >
              <Screens />
            </Concealed>
          )}
          <OverlayHost />
          <DialogHost />
          <AppUpdateLifecycle ready={!splash && !locked} startUpFailed={failed} />
        </Concealed>
        <AppLockGate>
          <Suspense fallback={null}>
            <LockPrompt />
          </Suspense>
        </AppLockGate>
        {splash && !outdated && (
          <BrandSplash
            colors={launchColors}
            ready={drawable && laidOut && routeKnown && releaseChecked}
            failed={failed}
            onRetry={run}
            onComplete={() => setSplash(false)}
          />
        )}
      </LaunchCompleteContext>
    </GestureHandlerRootView>
  );
}

function Screens() {
  const { colors, scheme } = useTheme();
  const base = scheme === 'dark' ? DarkTheme : DefaultTheme;
  const theme = {
    ...base,
    dark: scheme === 'dark',
    colors: {
      primary: colors.brand,
      notification: colors.brand,
      background: colors.background,
      card: colors.surface,
      text: colors.ink,
      border: colors.line,
    },
  };
  return (
    <NavigationTheme value={theme}>
      <Stack
        screenLayout={containedScreen}
        screenOptions={{
          headerShown: false,
          animation: 'fade',
          animationDuration: 200,
          contentStyle: { backgroundColor: colors.background },
        }}
      >
        <Stack.Screen
          name="legal"
          options={{ animation: 'slide_from_bottom', animationDuration: 280, gestureEnabled: true }}
        />
      </Stack>
    </NavigationTheme>
  );
}

function SystemColors({ colors, launching }: { colors: Palette; launching: boolean }) {
  const background = launching ? colors.home.background : colors.background;
  const signs = colors.scheme === 'dark' ? 'light' : 'dark';
  useEffect(() => {
    setBackgroundColorAsync(background).catch(() => {});
  }, [background]);
  return (
    <>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]} />
      <StatusBar style={signs} />
      {/* Left to itself, it keeps the appearance in which the app was started. */}
      <NavigationBar style={signs} />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // What is merely covered would be printed, and read in the PDF.
  undrawn: { opacity: 0 },
});
