const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const places = ['root', 'file', 'database', 'sharedpref', 'external'];
const nothing = places.map((place) => `<exclude domain="${place}" path="."/>`).join('');
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>${nothing}</cloud-backup>
  <device-transfer>${nothing}</device-transfer>
</data-extraction-rules>
`;

/**
 * Newer phones copy an app's files to her next phone also when backups are refused. Her reminders
 * lie among them in clear text, and would ring there without her having signed in.
 */
module.exports = (config) =>
  withDangerousMod(
    withAndroidManifest(config, (change) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
      application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
      return change;
    }),
    [
      'android',
      (change) => {
        const folder = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
        mkdirSync(folder, { recursive: true });
        writeFileSync(join(folder, 'data_extraction_rules.xml'), rules);
        return change;
      },
    ],
  );
