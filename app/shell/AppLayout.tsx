import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { useTheme } from '@/core/design/theme';
import { Boundary } from '@/core/widgets/Boundary';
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

/** What only goes along with the screens does without a word when it fails. */
const Nothing = () => null;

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
      <Boundary instead={Nothing}>
        <SpotlightHost />
      </Boundary>
      <Boundary instead={Nothing}>
        <ReminderSync />
      </Boundary>
    </>
  );
}
