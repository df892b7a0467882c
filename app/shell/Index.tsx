import { Redirect } from 'expo-router';
import { useAppStore } from '@/core/account/appStore';

/** The road that a launch takes, and that of an address which leads nowhere. */
export function Index() {
  const { phase, isAwaited } = useAppStore();
  if (phase === 'boot') return null;
  if (isAwaited) return <Redirect href="/(auth)/login" />;
  if (phase === 'unauthenticated') return <Redirect href="/(intro)/welcome" />;
  if (phase === 'needsOnboarding') return <Redirect href="/(onboarding)" />;
  return <Redirect href="/(app)/(tabs)/today" />;
}
