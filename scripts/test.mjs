import { spawn } from 'node:child_process';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { ensurePackages } from './packages.mjs';
import { root } from './root.mjs';

/** What `npm test` does, and where the tests of a step lie. */
const steps = {
  lint: null,
  types: null,
  'app-types': null,
  rules: 'domain/',
  backend: 'backend/',
  app: 'app/',
  journeys: 'journeys/',
  android: null,
  'android-project': null,
};
const wanted = readWanted(process.argv.slice(2));

ensurePackages();
const { ensureWebBuild } = await import('./web-build.mjs');

const top = fileURLToPath(root);
const app = join(top, 'app');
const reports = mkdtempSync(join(tmpdir(), 'kelva-tests-'));
const totals = { passed: 0, failed: 0 };

/** Steps and test files by name; for each step that is to run, the files it is narrowed to. */
function readWanted(names) {
  if (names.length === 0) return new Map(Object.keys(steps).map((name) => [name, []]));
  const chosen = new Map();
  for (const name of names) {
    const isFile = /\.test\.tsx?$/.test(name) && existsSync(new URL(name, root));
    const step = Object.keys(steps).find((key) =>
      isFile ? steps[key] && name.startsWith(steps[key]) : key === name,
    );
    if (!step) {
      console.error(
        `"${name}" is no test file and none of the steps ${Object.keys(steps).join(', ')}.`,
      );
      process.exit(1);
    }
    chosen.set(step, [...(chosen.get(step) ?? []), ...(isFile ? [name] : [])]);
  }
  return chosen;
}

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
  if (!wanted.has(name)) return;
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

function testFiles(name) {
  const chosen = wanted.get(name);
  if (chosen.length > 0) return chosen;
  return readdirSync(join(top, steps[name]), { recursive: true })
    .filter((file) => file.endsWith('.test.ts') && !file.includes('node_modules'))
    .map((file) => join(steps[name], file))
    .sort();
}

function nodeTests(name, { concurrency, env } = {}) {
  const report = join(reports, `${name}.tap`);
  const args = ['--import', 'tsx', '--test'];
  if (concurrency) args.push(`--test-concurrency=${concurrency}`);
  args.push('--test-reporter=spec', '--test-reporter-destination=stdout');
  args.push('--test-reporter=tap', `--test-reporter-destination=${report}`);
  return step(
    name,
    () => run(process.execPath, [...args, ...testFiles(name)], { env }),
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
    () =>
      run('npx', [
        ...['jest', '-c', 'app/jest.config.js', '--json', `--outputFile=${report}`],
        ...wanted.get('app'),
      ]),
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
await nodeTests('rules');
await nodeTests('backend');
await appTests();
if (wanted.has('journeys')) {
  const webDir = ensureWebBuild();
  await nodeTests('journeys', { concurrency: 4, env: { WEB_DIR: webDir } });
}
await step('android', () =>
  run(
    'npx',
    ['expo', 'export', '--platform', 'android', '--output-dir', join(reports, 'android')],
    { cwd: app },
  ),
);
// Elsewhere than in the app's own folder, where a phone's next build would take it for current.
await step('android-project', () => {
  const project = join(reports, 'project/app');
  mkdirSync(project, { recursive: true });
  symlinkSync(join(top, 'node_modules'), join(project, '../node_modules'));
  for (const part of ['package.json', 'app.json', 'assets', 'nativeProject'])
    symlinkSync(join(app, part), join(project, part));
  return run('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install'], {
    cwd: project,
  });
});

rmSync(reports, { recursive: true, force: true });
console.log(`${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 || totals.passed === 0 ? 1 : 0);
