const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Rows are reversed where they are written. A phone set to Persian would turn the whole layout round
 * once more, as long as the system believes that the app leaves that to it.
 */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    application.$['android:supportsRtl'] = 'false';
    return change;
  });
