import { useSegments } from 'expo-router';
import { Suspense, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onUpdateRequired } from '@/core/backend/updateRequired';
import { isForeground, onForegroundChange, useForeground } from '@/platform/foreground';
import { Animated, FadeIn, FadeOut } from '@/platform/motion';
import { Overlay } from '@/platform/overlay';
import { CHECK_INTERVAL, useAppUpdate } from '@/releases/appUpdateStore';
import { later } from './later';

const AppUpdateScreen = later(({ releases }) => releases.AppUpdateScreen);

/** Where she is between two tasks, so that an update may step in. */
const restingPlaces = ['index', 'today', 'profile', 'settings', 'login', 'welcome', 'app-update'];

type Props = {
  /** The splash has gone. */
  ready: boolean;
  /** The launch is stuck, perhaps because the back end no longer talks to this build. */
  startUpFailed: boolean;
};

/** Looks for releases as long as the app runs, and stops her when this build can't go on. */
export function AppUpdateLifecycle({ ready, startUpFailed }: Props) {
  const active = useForeground();
  const required = useAppUpdate(({ snapshot }) => snapshot?.status === 'required');
  const sinceLaunch = useRequiredSinceLaunch();
  const resting = useIsResting();
  useReleaseChecks();

  return (
    <Overlay visible={(ready || startUpFailed) && active && required && (sinceLaunch || resting)}>
      <Animated.View entering={FadeIn} exiting={FadeOut} style={StyleSheet.absoluteFill}>
        <Suspense fallback={null}>
          <AppUpdateScreen required />
        </Suspense>
      </Animated.View>
    </Overlay>
  );
}

/** True until a check has ended without requiring an update. */
function useRequiredSinceLaunch() {
  const [sinceLaunch, setSinceLaunch] = useState(true);
  useEffect(
    () =>
      useAppUpdate.subscribe(({ checkedAt, snapshot }) => {
        if (checkedAt > 0 && snapshot?.status !== 'required') setSinceLaunch(false);
      }),
    [],
  );
  return sinceLaunch;
}

function useIsResting() {
  const segments: string[] = useSegments();
  return !segments.includes('(onboarding)') && restingPlaces.includes(segments.at(-1) ?? 'index');
}

function useReleaseChecks() {
  useEffect(() => {
    const { check } = useAppUpdate.getState();
    check();
    const stopWatching = onForegroundChange((active) => {
      if (active) check(true);
    });
    const timer = setInterval(() => {
      if (isForeground()) check(true);
    }, CHECK_INTERVAL);
    const stopListening = onUpdateRequired(() => check(true));
    return () => {
      stopWatching();
      clearInterval(timer);
      stopListening();
    };
  }, []);
}
