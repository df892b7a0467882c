import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { useTheme } from '@/core/design/theme';
import { useGuide } from '@/guide/guideStore';
import { ReminderSync } from '@/reminders/ReminderSync';
import { SpotlightHost } from './SpotlightHost';
import { partnerScreenLayout } from './screenGuard';

/** The screen beneath stays in sight. */
const overlaid = {
  presentation: 'transparentModal',
  animation: 'fade',
  contentStyle: { backgroundColor: 'transparent' },
} as const;

/** The stack of every signed-in screen. */
export function AppLayout() {
  const { colors } = useTheme();
  useEffect(() => {
    useGuide.getState().hydrate();
  }, []);
  return (
    <>
      <Stack
        screenLayout={partnerScreenLayout}
        screenOptions={{
          headerShown: false,
          animation: 'ios_from_right',
          animationDuration: 280,
          contentStyle: { backgroundColor: colors.background },
        }}
      >
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="sex-log" options={overlaid} />
      </Stack>
      <SpotlightHost />
      <ReminderSync />
    </>
  );
}
