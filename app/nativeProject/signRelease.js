const { withAppBuildGradle } = require('expo/config-plugins');
const { replaceOnce } = require('./replaceOnce');

const ownKey = `signingConfigs {
        release {
            storeFile System.getenv('RELEASE_KEY_FILE') ? file(System.getenv('RELEASE_KEY_FILE')) : null
            storePassword System.getenv('RELEASE_KEY_PASSWORD')
            keyAlias 'kelva'
            keyPassword System.getenv('RELEASE_KEY_PASSWORD')
        }`;

const refusal = `
gradle.taskGraph.whenReady { graph ->
    def isRelease = graph.hasTask("\${project.path}:packageRelease") || graph.hasTask("\${project.path}:bundleRelease")
    if (isRelease && !System.getenv('RELEASE_KEY_FILE'))
        throw new GradleException('A release needs a key of your own: set RELEASE_KEY_FILE and RELEASE_KEY_PASSWORD.')
}
`;

const publicKey = `signed-apk-android.
            signingConfig signingConfigs.debug`;

/**
 * The project that Expo writes signs releases with a key that everybody has: anybody could make an
 * update that installs over hers and reads her data.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (change) => {
    const { contents } = change.modResults;
    const known = replaceOnce(contents, 'signingConfigs {', ownKey);
    const signed = replaceOnce(known, publicKey, publicKey.replace('.debug', '.release'));
    change.modResults.contents = signed.includes(refusal) ? signed : signed + refusal;
    return change;
  });
