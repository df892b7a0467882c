import { Linking } from 'react-native';

/** The system's page for this app. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** Where she lets the app ring at the very minute; older phones have no such page. */
export const openExactAlarmSettings = (): Promise<void> =>
  Linking.sendIntent('android.settings.REQUEST_SCHEDULE_EXACT_ALARM').catch(openAppSettings);
