import { spawn } from 'node:child_process';
import { runBackend } from './backend.mjs';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

ensurePackages();
const port = process.env.PORT ?? '4000';
// The page comes from Expo's own server with live reload and speaks to the back end beside it.
const { CI, ...env } = process.env;
const page = spawn('npx', ['expo', 'start', '--web'], {
  cwd: new URL('app/', root),
  env: { ...env, BROWSER: 'none', EXPO_PUBLIC_SERVER_ADDRESS: `http://127.0.0.1:${port}` },
  stdio: 'inherit',
});
process.on('exit', () => page.kill());
runBackend({ ALLOWED_ORIGIN: 'http://localhost:8081' });
