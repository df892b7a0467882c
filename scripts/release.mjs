import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

const app = new URL('app/', root);
const { version, android } = JSON.parse(readFileSync(new URL('app.json', app), 'utf8')).expo;
const built = new URL(`build/kelva-${version}-${android.versionCode}.apk`, root);
const { env } = process;

function refuse(sentence) {
  console.error(sentence);
  process.exit(1);
}

function run(command, args, cwd) {
  const { status } = spawnSync(command, args, { cwd, stdio: 'inherit' });
  if (status !== 0) refuse('The app was not built: see above.');
}

if (!/^https:\/\/./.test(env.EXPO_PUBLIC_SERVER_ADDRESS ?? ''))
  refuse('EXPO_PUBLIC_SERVER_ADDRESS must name the back end, with https: nobody could sign in.');
if (!existsSync(env.RELEASE_KEY_FILE ?? '') || !env.RELEASE_KEY_PASSWORD)
  refuse(
    'RELEASE_KEY_FILE and RELEASE_KEY_PASSWORD must name your key: the README says how to make one.',
  );
if (!existsSync(env.ANDROID_HOME ?? ''))
  refuse('ANDROID_HOME must name the folder of the Android SDK.');
if (existsSync(built))
  refuse(
    `${fileURLToPath(built)} is there already: raise version and versionCode in app/app.json, or delete it.`,
  );

// Gradle would look for it from its own folder.
env.RELEASE_KEY_FILE = resolve(env.RELEASE_KEY_FILE);
ensurePackages();
// Anew each time: an old project keeps its build number and permissions, and Gradle doesn't notice
// when only `domain/` or a setting has changed.
run('npx', ['expo', 'prebuild', '--clean', '--no-install', '--platform', 'android'], app);
run('./gradlew', ['assembleRelease'], new URL('android/', app));
mkdirSync(new URL('.', built), { recursive: true });
copyFileSync(new URL('android/app/build/outputs/apk/release/app-release.apk', app), built);
console.log(`Version ${version}, build ${android.versionCode}: ${fileURLToPath(built)}`);
