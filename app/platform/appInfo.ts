import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** What is installed, as the system reports it, and the version written in the build. */
export const appInfo = {
  version: nativeApplicationVersion,
  build: nativeBuildVersion,
  configuredVersion: Constants.expoConfig?.version ?? null,
  osVersion: Platform.Version == null ? null : String(Platform.Version),
};
