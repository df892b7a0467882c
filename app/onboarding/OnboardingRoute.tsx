import { Redirect } from 'expo-router';
import { useIsCompanion } from '@/core/account/accountStore';
import { features } from '@/core/features';
import { useTappedReminder } from '@/reminders/useTappedReminder';
import { FirstSetup } from './first/FirstSetup';

export function OnboardingRoute() {
  const companion = useIsCompanion();
  useTappedReminder();
  if (features.partner && companion) return <Redirect href="/(onboarding)/partner" />;
  return <FirstSetup />;
}
