import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { withLock } from './lock.mjs';
import { root } from './root.mjs';

function packages(lockFile) {
  try {
    return JSON.parse(readFileSync(new URL(lockFile, root), 'utf8')).packages;
  } catch {
    // Nothing is installed, or only half of it.
    return {};
  }
}

/** npm notes what it has installed, once all of it is there. Other machines' parts are optional. */
function isComplete() {
  const installed = packages('node_modules/.package-lock.json');
  return Object.entries(packages('package-lock.json'))
    .filter(([path]) => path.startsWith('node_modules/'))
    .every(([path, { version, optional }]) =>
      installed[path]
        ? installed[path].version === version && existsSync(new URL(path, root))
        : optional,
    );
}

/** An older Node would end in a fault of some package. */
function refuseOldNode() {
  const { engines } = JSON.parse(readFileSync(new URL('package.json', root), 'utf8'));
  const least = engines.node.replace('>=', '');
  const { node } = process.versions;
  if (node.localeCompare(least, 'en', { numeric: true }) >= 0) return;
  console.error(`This is Node ${node}, and Kelva needs ${least} or newer: the README names one.`);
  process.exit(1);
}

/** Installs the packages when they are missing or others than those of the lock file. */
export function ensurePackages() {
  refuseOldNode();
  if (isComplete()) return;
  withLock(() => {
    if (isComplete()) return;
    console.log('Installing packages (about a minute) …');
    const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
      cwd: root,
      stdio: 'inherit',
    });
    if (status === 0) return;
    console.error('The packages could not be installed: see above. Is the network there?');
    process.exit(1);
  });
}
