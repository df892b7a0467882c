const { withMainActivity } = require('expo/config-plugins');
const { replaceOnce } = require('./replaceOnce');

const start = 'super.onCreate(null)';
const hide =
  'if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)';

/**
 * The overview of open apps shows an app's last picture, also while its lock is set. She can still
 * take pictures herself.
 */
module.exports = (config) =>
  withMainActivity(config, (change) => {
    const { contents } = change.modResults;
    change.modResults.contents = replaceOnce(contents, start, `${start}\n    ${hide}`);
    return change;
  });
