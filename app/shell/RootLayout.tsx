import * as SplashScreen from 'expo-splash-screen';
import { ThemeProvider } from '@/core/theme';
import { showWhileOpen } from '@/platform/incomingNotifications';
import { guardUnsavedWork } from '@/platform/unsavedWork';
import './personalData';
import { RootNavigator } from './RootNavigator';
import { startUp } from './startUp';

showWhileOpen();
guardUnsavedWork();
// Runs while the first screen is put together; whoever waits for it learns of a failure.
const firstStartUp = startUp();
firstStartUp.catch(() => {});
SplashScreen.preventAutoHideAsync().catch(() => {});
SplashScreen.setOptions({ fade: false, duration: 0 });

export function RootLayout() {
  return (
    <ThemeProvider>
      <RootNavigator startUp={firstStartUp} />
    </ThemeProvider>
  );
}
