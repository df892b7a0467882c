import { expo } from '../app.json';

/** Nothing is installed in a browser: it speaks for the build that it runs. */
export const appInfo = {
  version: expo.version,
  build: String(expo.android.versionCode),
  configuredVersion: expo.version,
  osVersion: null,
};
