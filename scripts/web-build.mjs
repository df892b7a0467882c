import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync, constants } from 'node:zlib';
import { withLock } from './lock.mjs';
import { root } from './root.mjs';

const left = new Set(['node_modules', 'dist', '.expo', 'android']);

function* files(folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const address = new URL(entry.name + (entry.isDirectory() ? '/' : ''), folder);
    if (!entry.isDirectory()) yield address;
    else if (!left.has(entry.name)) yield* files(address);
  }
}

function sourcesHash(project) {
  const hash = createHash('sha256');
  const sources = [...files(project), ...files(new URL('domain/', root))];
  for (const file of [...sources, new URL('package-lock.json', root)]) {
    // Neither is part of the app, and Expo writes some of the types by itself.
    if (/\.(test\.tsx?|d\.ts)$/.test(file.pathname)) continue;
    hash.update(file.pathname.slice(root.pathname.length)).update(readFileSync(file));
  }
  for (const [name, value] of Object.entries(process.env).sort())
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}`);
  return hash.digest('hex');
}

/** Compressed once here, so that the server never has to. */
function compress(folder) {
  for (const file of files(folder)) {
    if (!/\.(js|css|html|json|svg|ttf)$/.test(file.pathname)) continue;
    const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
    writeFileSync(new URL(`${file.href}.br`), brotliCompressSync(readFileSync(file), { params }));
  }
}

/** Builds an app for the browser when its sources changed; gives the folder that holds it. */
export function ensureWebBuild(folder = 'app/') {
  const project = new URL(folder, root);
  const built = new URL('dist/', project);
  const stamp = new URL('.sources', built);
  const sources = sourcesHash(project);
  const isBuilt = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === sources;
  if (!isBuilt()) withLock(() => isBuilt() || build(project, built, sources));
  return fileURLToPath(built);
}

function build(project, built, sources) {
  console.log('Building the web app (about half a minute) …');
  // A server that is running keeps the former build until this one is whole.
  const fresh = new URL('.expo/dist/', project);
  rmSync(fresh, { recursive: true, force: true });
  const { status, stdout, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', 'web', '--output-dir', '.expo/dist'],
    { cwd: project, encoding: 'utf8', maxBuffer: 1e9 },
  );
  if (status !== 0) {
    console.error(`${stdout}${stderr}\nThe web app could not be built: see above.`);
    process.exit(1);
  }
  compress(fresh);
  writeFileSync(new URL('.sources', fresh), sources);
  rmSync(built, { recursive: true, force: true });
  renameSync(fresh, built);
}
