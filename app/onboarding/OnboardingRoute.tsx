import { Redirect } from 'expo-router';
import { useAccountStore } from '@/core/accountStore';
import { features } from '@/shell/features';
import { SetupScreen } from './setup/SetupScreen';

export function OnboardingRoute() {
  const companion = useAccountStore(({ account }) => account?.usage === 'partner');
  if (features.partner && companion) return <Redirect href="/(onboarding)/partner" />;
  return <SetupScreen />;
}
