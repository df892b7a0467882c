import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

ensurePackages();
const { CI, ...env } = process.env;
const start = (args, options) => spawn(process.execPath, args, options);
// The page comes from Expo's own server with live reload and speaks to the back end beside it.
const page = start(['../node_modules/expo/bin/cli', 'start', '--web'], {
  cwd: new URL('app/', root),
  env: {
    ...env,
    BROWSER: 'none',
    EXPO_PUBLIC_SERVER_ADDRESS: `http://127.0.0.1:${env.PORT || 4000}`,
  },
  stdio: 'inherit',
});
const tsx = fileURLToPath(import.meta.resolve('tsx/cli'));
// Starts anew when a file of the back end or of `domain/` changes, also an article.
const backend = start(
  [tsx, 'watch', '--clear-screen=false', '--include=backend/content/**', 'scripts/backend.mjs'],
  {
    cwd: root,
    env: { ...env, ALLOWED_ORIGIN: 'http://localhost:8081' },
    stdio: ['ignore', 'inherit', 'inherit'],
  },
);
// One ends with the other, however that ends.
const end = () => {
  page.kill();
  backend.kill();
};
for (const child of [page, backend]) child.on('exit', end);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, end);
