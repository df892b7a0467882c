import { addPushTokenListener, getDevicePushTokenAsync } from 'expo-notifications';

/** The address under which messages can be pushed to this phone. */
export const pushToken = async (): Promise<unknown> => (await getDevicePushTokenAsync()).data;

/** Called whenever the system hands out a new one. */
export function onPushToken(changed: (token: unknown) => void): () => void {
  const subscription = addPushTokenListener(({ data }) => changed(data));
  return () => subscription.remove();
}
