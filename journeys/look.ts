import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { parseArgs } from 'node:util';
import { type TestBackend, testBackend } from 'backend/testBackend';
import { tehranDateKey } from 'domain/dateKeys';
import { people } from './support/people';
import { enter, newPhone, settled } from './support/phone';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: 'regular' },
  },
});

/**
 * Pictures of any screens, light and dark, as one of the prepared people sees them:
 * npm run look -- --as years /today /calendar
 * Without a screen the app stays open for whoever signs in as her.
 */
const settle = people[values.as as keyof typeof people];
if (!settle) {
  console.error(`npm run look -- [--as ${Object.keys(people).join('|')}] [/today …]`);
  process.exit(1);
}

/** Until Ctrl-C. Her phone's messages appear on the terminal. */
async function stayOpen({ address, codes }: TestBackend, number: string) {
  console.log(`\nOpen ${address} and sign in with ${number}; the code appears here.`);
  codes.set = (phone, code) => {
    console.log(`${phone}: ${code}`);
    return codes;
  };
  // Heeded each time, as in the back end: a second signal would cut off the end of the servers.
  await new Promise((resolve) => {
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, resolve);
  });
}

// As a test, so that the servers it starts end with it.
test('look', async () => {
  const folder = join(tmpdir(), 'kelva-looks');
  mkdirSync(folder, { recursive: true });

  const backend = await testBackend({ WEB_DIR: process.env.WEB_DIR ?? 'app/dist' });
  backend.clock.now = () => new Date();
  const person = await settle(backend, tehranDateKey(backend.clock.now()));

  if (positionals.length === 0) return stayOpen(backend, person.phone);

  const errors: string[] = [];
  const phone = await newPhone(backend.address, 0, errors);
  await enter(phone, person.phone, backend.codes);
  for (const path of positionals)
    for (const colorScheme of ['light', 'dark'] as const) {
      await phone.page.emulateMedia({ colorScheme });
      await phone.open(path);
      await settled(phone);
      const name = path.replace(/\W+/g, '-').replace(/^-/, '') || 'start';
      const file = join(folder, `${name}-${colorScheme}.png`);
      await phone.page.screenshot({ path: file });
      console.log(file);
    }
  for (const error of errors) console.error(error);
});
