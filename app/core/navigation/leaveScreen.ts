import { type Href, router } from 'expo-router';

/** Goes back; a screen that was opened by a notification or an address has nothing behind it. */
export function leaveScreen(otherwise: Href = '/(app)/(tabs)/today') {
  if (router.canGoBack()) router.back();
  else router.replace(otherwise);
}
