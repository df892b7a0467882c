import { BackHandler } from 'react-native';

/** Calls the handler on hardware back; the one added last is asked first, and `true` ends the matter. */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
