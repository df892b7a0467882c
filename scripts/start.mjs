import { runBackend } from './backend.mjs';
import { ensurePackages } from './packages.mjs';
import { ensureWebBuild } from './web-build.mjs';

ensurePackages();
runBackend({ WEB_DIR: ensureWebBuild() });
