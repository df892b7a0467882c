import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync, constants } from 'node:zlib';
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
    if (/\.test\.tsx?$/.test(file.pathname)) continue;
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

/** Builds the web app when its sources changed; gives the folder that holds it. */
export function ensureWebBuild(folder = 'app/') {
  const project = new URL(folder, root);
  const built = new URL('dist/', project);
  const stamp = new URL('.sources', built);
  const sources = sourcesHash(project);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return fileURLToPath(built);
  console.log('Building the web app (about half a minute) …');
  rmSync(built, { recursive: true, force: true });
  const { status } = spawnSync('npx', ['expo', 'export', '--platform', 'web'], {
    cwd: project,
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  if (status !== 0) {
    console.error('The web app could not be built: see above.');
    process.exit(1);
  }
  compress(built);
  writeFileSync(stamp, sources);
  return fileURLToPath(built);
}
