import { Linking } from 'react-native';

/** Hands a link to the browser or the app for its kind; fails when nothing takes it. */
export const openLink = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};
