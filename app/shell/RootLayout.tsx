import * as SplashScreen from 'expo-splash-screen';
import { ThemeProvider } from '@/core/theme';
import { showWhileOpen } from '@/platform/incomingNotifications';
import { guardUnsavedWork } from '@/platform/unsavedWork';
import './personalData';
import { RootNavigator } from './RootNavigator';

showWhileOpen();
guardUnsavedWork();
SplashScreen.preventAutoHideAsync().catch(() => {});
SplashScreen.setOptions({ fade: false, duration: 0 });

export function RootLayout() {
  return (
    <ThemeProvider>
      <RootNavigator />
    </ThemeProvider>
  );
}
