import Constants from 'expo-constants';

const version = Constants.expoConfig?.version ?? null;
const build = Constants.expoConfig?.android?.versionCode;

/** Nothing is installed in a browser: it speaks for the build that it runs. */
export const appInfo = {
  version,
  build: build === undefined ? null : String(build),
  configuredVersion: version,
  osVersion: null,
};
