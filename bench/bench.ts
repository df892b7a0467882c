/*
 * Runs the measurements named on the command line, or all of them when none is named, and prints
 * each figure beside its floor. Names are checked before anything is measured, so a misspelt one
 * ends the process at once. The parts run one after another, and a missed floor changes the exit
 * code without stopping the rest.
 */
import { test } from 'node:test';
import type { Figure } from './figures';

/** What can be measured: npm run bench -- server */
const parts: Record<string, { title: string; measure: () => Promise<Figure[]> }> = {
  start: {
    title: 'Start on Today, signed in, with normal motion',
    // Imported when measured, so that running one part doesn't load the modules of the others.
    measure: async () => (await import('./start')).measureStart(),
  },
  frames: {
    title: 'Frames later than 20 ms',
    measure: async () => (await import('./frames')).measureFrames(),
  },
  server: {
    title: 'Requests a second; against one row read or written by the same server',
    measure: async () => (await import('./server')).measureServer(),
  },
};

const names = process.argv.slice(2);
const unknown = names.find((name) => !parts[name]);
if (unknown) {
  console.error(
    `There is no part "${unknown}": npm run bench -- [${Object.keys(parts).join(' ')}]`,
  );
  process.exit(1);
}

// As a test, so that the servers it starts end with it.
test('bench', async () => {
  let missed = 0;
  for (const [name, { title, measure }] of Object.entries(parts)) {
    if (names.length > 0 && !names.includes(name)) continue;
    const figures = await measure();
    console.log(`\n${title}`);
    for (const { what, found, floor, isMet } of figures) {
      // A figure without a floor gets no verdict and can't be missed.
      const verdict = floor ? `${floor.padEnd(16)} ${isMet ? 'ok' : 'MISSED'}` : '';
      console.log(`  ${what.padEnd(44)} ${found.padEnd(34)} ${verdict}`.trimEnd());
      if (floor && !isMet) missed += 1;
    }
  }
  if (missed === 0) return;
  console.log(`\n${missed} missed`);
  process.exitCode = 1;
});
