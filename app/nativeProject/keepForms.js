const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const changes = ['fontScale', 'locale', 'layoutDirection'];

/**
 * Android draws an app anew, and empties an open form, when the phone's text size or language
 * changes, unless the app says that it can do with the change itself.
 */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(change.modResults);
    const known = activity.$['android:configChanges']?.split('|') ?? [];
    activity.$['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return change;
  });
