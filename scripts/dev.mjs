import { spawn } from 'node:child_process';
import { runBackend } from './backend.mjs';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

ensurePackages();
// The page comes from Expo's own server with live reload and speaks to the back end beside it.
const { CI, ...env } = process.env;
const page = spawn(process.execPath, ['../node_modules/expo/bin/cli', 'start', '--web'], {
  cwd: new URL('app/', root),
  env: {
    ...env,
    BROWSER: 'none',
    EXPO_PUBLIC_SERVER_ADDRESS: `http://127.0.0.1:${env.PORT || 4000}`,
  },
  stdio: 'inherit',
});
// One ends with the other, however that ends.
page.on('exit', () => process.kill(process.pid, 'SIGTERM'));
process.on('SIGTERM', () => page.kill());
process.on('exit', () => page.kill());
process.env.ALLOWED_ORIGIN = 'http://localhost:8081';
await runBackend();
if (process.exitCode) page.kill();
