import { runBackend } from './backend.mjs';
import { ensurePackages } from './packages.mjs';
import { ensureWebBuild } from './web-build.mjs';

ensurePackages();
process.env.WEB_DIR = ensureWebBuild();
await runBackend();
