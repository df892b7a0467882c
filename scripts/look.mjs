import { ensurePackages } from './packages.mjs';
import { ensureWebBuild } from './web-build.mjs';

ensurePackages();
// The helpers come from the tests. Hence the reporter in package.json, too: the shortest there is.
process.env.WEB_DIR = ensureWebBuild();
const { register } = await import('tsx/esm/api');
register();
await import('../journeys/look.ts');
