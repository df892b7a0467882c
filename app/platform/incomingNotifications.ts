import { setNotificationHandler } from 'expo-notifications';

/** A notification that arrives while the app is open is shown like any other, without a badge. */
export const showWhileOpen = () =>
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
