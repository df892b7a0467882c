import * as SplashScreen from 'expo-splash-screen';
import { loadTheme, ThemeProvider } from '@/core/account/ThemeProvider';
import { showWhileOpen } from '@/platform/incomingNotifications';
import { restartWithOthers } from '@/platform/otherTabs';
import { guardUnsavedWork } from '@/platform/unsavedWork';
import './personalData';
import { RootNavigator } from './RootNavigator';
import { useStartUp } from './startUp';

showWhileOpen();
guardUnsavedWork();
restartWithOthers();
// Both run while the first screen is still being put together.
loadTheme();
useStartUp.getState().run();
SplashScreen.preventAutoHideAsync().catch(() => {});
SplashScreen.setOptions({ fade: false, duration: 0 });

export function RootLayout() {
  return (
    <ThemeProvider>
      <RootNavigator />
    </ThemeProvider>
  );
}
