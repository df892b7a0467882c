import { spawn } from 'node:child_process';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

ensurePackages();
const { ensureWebBuild } = await import('./web-build.mjs');

const parts = process.argv.slice(2);
const env = { ...process.env };
if (parts.join() !== 'server') {
  env.WEB_DIR = ensureWebBuild();
  env.EMPTY_DIR = ensureWebBuild('bench/emptyScreen/');
}
// The helpers come from the tests; what they would report as tests is left out.
const args = ['--import', 'tsx', '--test-reporter=dot', 'bench/bench.ts', ...parts];
const bench = spawn(process.execPath, args, { cwd: root, env, stdio: 'inherit' });
bench.on('exit', (code) => process.exit(code ?? 1));
