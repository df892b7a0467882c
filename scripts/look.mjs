import { ensurePackages } from './packages.mjs';
import { ensureWebBuild } from './web-build.mjs';

ensurePackages();
process.env.WEB_DIR = ensureWebBuild();
const { register } = await import('tsx/esm/api');
register();
await import('../journeys/look.ts');
