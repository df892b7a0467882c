import { router } from 'expo-router';

/** Goes back; a screen that was opened by a notification or an address has only Today behind it. */
export function leaveScreen() {
  if (router.canGoBack()) router.back();
  else router.replace('/(app)/(tabs)/today');
}
