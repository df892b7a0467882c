import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { startFresh } from '@/core/navigation/startFresh';

/** After a sign-in: to Today, or first to the questions that open the app. */
export function enterApp() {
  const { phase } = useAppStore.getState();
  startFresh(phase === 'authenticated' ? '/(app)/(tabs)/today' : '/(onboarding)');
}

/** Whoever is signed in is led on from a form that asks for it, also when she went back to it. */
export function useWayIn() {
  const signedIn = useAppStore(({ phase }) => phase !== 'unauthenticated');
  useFocusEffect(
    useCallback(() => {
      if (signedIn) enterApp();
    }, [signedIn]),
  );
}
