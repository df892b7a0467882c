import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { tmpdir, userInfo } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';
import packed from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** Unpacks the browser once, elsewhere first: a run that is cut off leaves no half of it behind. */
function unpack(): string {
  const folder = join(tmpdir(), `kelva-browser-${userInfo().uid}`);
  if (existsSync(folder)) return folder;
  const unfinished = mkdtempSync(`${folder}-`);
  const program = "import('@sparticuz/chromium').then((packed) => packed.default.executablePath())";
  // Named so, the machine is one without any of the libraries that a browser needs.
  const machine = { TMPDIR: unfinished, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' };
  execFileSync(process.execPath, ['-e', program], {
    cwd: import.meta.dirname,
    env: { ...process.env, ...machine },
  });
  try {
    renameSync(unfinished, folder);
  } catch {
    // Another journey was quicker.
    rmSync(unfinished, { recursive: true });
  }
  return folder;
}

/** The packed browser runs on Linux alone; elsewhere the installed Chrome does. */
async function launch(): Promise<Browser> {
  const { CHROME } = process.env;
  if (CHROME) return chromium.launch({ executablePath: CHROME });
  if (process.platform !== 'linux' || process.arch !== 'x64')
    return chromium.launch({ channel: 'chrome' });
  const folder = unpack();
  // What a bare machine lacks comes along; its own libraries go first.
  const libraries = ['/lib/x86_64-linux-gnu', '/lib64', join(folder, 'al2023/lib')].join(':');
  const fonts = join(folder, 'fonts');
  return chromium.launch({
    executablePath: join(folder, 'chromium'),
    // In one process, the browser would end with the first phone that is put away.
    args: packed.args.filter((flag) => flag !== '--single-process'),
    env: { ...process.env, LD_LIBRARY_PATH: libraries, XDG_DATA_HOME: fonts },
  });
}

let running: Promise<Browser> | undefined;

/** One browser for all journeys of a file. One that crashes as it starts, which is rare, gets a second chance. */
export function browser(): Promise<Browser> {
  running ??= launch().catch(launch);
  return running;
}

// Said here and not within a journey, or the browser would end with the first one.
after(async () => (await running)?.close());
