import { existsSync } from 'node:fs';
import { after } from 'node:test';
import packed from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** The packed browser runs on Linux alone; elsewhere the installed Chrome does. */
async function launch(): Promise<Browser> {
  const { CHROME } = process.env;
  if (CHROME && existsSync(CHROME)) return chromium.launch({ executablePath: CHROME });
  if (process.platform !== 'linux' || process.arch !== 'x64')
    return chromium.launch({ channel: 'chrome' });
  // In one process, the browser would end with the first phone that is put away.
  const args = packed.args.filter((flag) => flag !== '--single-process');
  return chromium.launch({ executablePath: await packed.executablePath(), args });
}

let running: Promise<Browser> | undefined;

/** One browser for all journeys of a file. */
export function browser(): Promise<Browser> {
  running ??= launch();
  return running;
}

// Said here and not within a journey, or the browser would end with the first one.
after(async () => (await running)?.close());
