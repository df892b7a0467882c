import { Stack } from 'expo-router';
import { useTheme } from '@/core/theme';
import { ReminderSync } from '@/reminders/ReminderSync';
import { partnerScreenLayout } from './screenGuard';

/** The stack of every signed-in screen. */
export function AppLayout() {
  const { colors } = useTheme();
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
      </Stack>
      <ReminderSync />
    </>
  );
}
