import { useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useLaunchComplete } from './launch';

/** For a screen that is dark at the top in both appearances, as long as it is the one in sight. */
export function LightStatusBar() {
  const inView = useIsFocused();
  const uncovered = useLaunchComplete();
  return inView && uncovered && <StatusBar style="light" />;
}
