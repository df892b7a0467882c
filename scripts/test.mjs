import { spawn } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

ensurePackages();
const { ensureWebBuild } = await import('./web-build.mjs');

const top = fileURLToPath(root);
const app = join(top, 'app');
const reports = mkdtempSync(join(tmpdir(), 'kelva-tests-'));
const only = process.argv.slice(2);
const totals = { passed: 0, failed: 0 };

/** Runs a command quietly; what it printed is shown when it fails. */
function run(command, args, { cwd = top, env = {} } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    const output = [];
    child.stdout.on('data', (part) => output.push(part));
    child.stderr.on('data', (part) => output.push(part));
    child.on('close', (code) =>
      resolve({ ok: code === 0, text: Buffer.concat(output).toString() }),
    );
  });
}

/** One step of the whole; `count` reads how many tests it ran, a step without it is one check. */
async function step(name, work, count) {
  if (only.length > 0 && !only.includes(name)) return;
  const start = Date.now();
  const { ok, text } = await work();
  const { passed, failed } = (count && safely(count)) ?? { passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
  totals.passed += passed;
  // A run that breaks off before its tests has failed, whatever it counted.
  totals.failed += failed || (ok ? 0 : 1);
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${ok ? 'ok  ' : 'FAIL'} ${name} (${seconds} s${count ? `, ${passed} passed` : ''})`);
  if (!ok) console.log(text);
}

function safely(count) {
  try {
    return count();
  } catch {
    return undefined;
  }
}

function testFiles(folder) {
  return readdirSync(join(top, folder), { recursive: true })
    .filter((file) => file.endsWith('.test.ts') && !file.includes('node_modules'))
    .map((file) => join(folder, file))
    .sort();
}

function nodeTests(name, folder, { concurrency, env } = {}) {
  const report = join(reports, `${name}.tap`);
  const args = ['--import', 'tsx', '--test'];
  if (concurrency) args.push(`--test-concurrency=${concurrency}`);
  args.push('--test-reporter=spec', '--test-reporter-destination=stdout');
  args.push('--test-reporter=tap', `--test-reporter-destination=${report}`);
  return step(
    name,
    () => run(process.execPath, [...args, ...testFiles(folder)], { env }),
    () => {
      const tap = readFileSync(report, 'utf8');
      const figure = (word) => Number(new RegExp(`^# ${word} (\\d+)$`, 'm').exec(tap)[1]);
      return { passed: figure('pass'), failed: figure('fail') + figure('cancelled') };
    },
  );
}

function appTests() {
  const report = join(reports, 'app.json');
  return step(
    'app',
    () => run('npx', ['jest', '-c', 'app/jest.config.js', '--json', `--outputFile=${report}`]),
    () => {
      const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
      return { passed: numPassedTests, failed: numFailedTests };
    },
  );
}

// The route types are written by Expo, not kept in the repository.
await run('npx', ['expo', 'customize', 'tsconfig.json'], { cwd: app });
await Promise.all([
  step('lint', () => run('npx', ['biome', 'check', '--error-on-warnings', '.'])),
  step('types', () => run('npx', ['tsc', '-p', '.'])),
  step('app-types', () => run('npx', ['tsc', '-p', 'app', '--noEmit'])),
]);
await nodeTests('rules', 'domain');
await nodeTests('backend', 'backend');
await appTests();
if (only.length === 0 || only.includes('journeys')) {
  const webDir = ensureWebBuild();
  await nodeTests('journeys', 'journeys', { concurrency: 4, env: { WEB_DIR: webDir } });
}
await step('android', () =>
  run(
    'npx',
    ['expo', 'export', '--platform', 'android', '--output-dir', join(reports, 'android')],
    { cwd: app },
  ),
);

rmSync(reports, { recursive: true, force: true });
console.log(`${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 || totals.passed === 0 ? 1 : 0);
