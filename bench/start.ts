import { readFileSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { type Figure, median } from './figures';
import { signedInPhone, slowDown, webFolder } from './signedIn';

const RUNS = 9;
/** A touch that is answered so soon feels answered at once. */
const AT_ONCE_MS = 100;
const SPARE_MS = 1000;
const MOST_JAVASCRIPT = 1.5;

/** The brand's opening lies over Today, which is drawn beneath it in the meantime. */
const touched = '[aria-label="پررنگ کردن روزهای پریود روی حلقه"]';
const answer = '[aria-label="نمایش همهٔ روزها"]';

const timeOf = async (page: Page, look: (selector: string) => unknown, selector: string) => {
  const seen = await page.waitForFunction(look, selector);
  return (await seen.jsonValue()) as number;
};

/** Opens the app anew with its normal motion, and touches Today the moment the opening ends. */
async function start(tabs: Page, slowness: number) {
  // Each in a tab of its own: leaving a page costs the next one in the same tab some of its time.
  const page = await tabs.context().newPage();
  await slowDown(page, slowness);
  await page.goto('/', { waitUntil: 'commit' });
  const isThere = (selector: string) => document.querySelector(selector) && performance.now();
  const drawn = await timeOf(page, isThere, touched);
  const opened = await timeOf(
    page,
    (selector) => {
      const control = document.querySelector(selector);
      if (!control) return false;
      const { left, top, width, height } = control.getBoundingClientRect();
      const above = document.elementFromPoint(left + width / 2, top + height / 2);
      if (!control.contains(above)) return false;
      const moment = performance.now();
      (control as HTMLElement).click();
      return moment;
    },
    touched,
  );
  const answered = await timeOf(page, isThere, answer);
  await page.close();
  return { spare: opened - drawn, wait: answered - opened };
}

async function starts(tabs: Page, slowness: number) {
  // The first one fills the browser's caches.
  await start(tabs, slowness);
  const found: Awaited<ReturnType<typeof start>>[] = [];
  for (let run = 0; run < RUNS; run += 1) found.push(await start(tabs, slowness));
  return {
    spare: median(found.map(({ spare }) => spare)),
    wait: median(found.map(({ wait }) => wait)),
  };
}

/** What a browser has to fetch and read before anything is drawn. */
function firstScript(folder: string): number {
  const [, path = ''] =
    /<script src="([^"]+)" defer/.exec(readFileSync(join(folder, 'index.html'), 'utf8')) ?? [];
  return statSync(join(folder, path)).size;
}

export async function measureStart(): Promise<Figure[]> {
  const { page } = await signedInPhone();
  const { wait } = await starts(page, 1);
  const { spare } = await starts(page, 4);
  const [own, empty] = [webFolder, resolve(process.env.EMPTY_DIR ?? 'bench/emptyScreen/dist')].map(
    firstScript,
  ) as [number, number];
  return [
    {
      what: 'a touch as the opening ends is answered',
      found: `after ${wait.toFixed(0)} ms`,
      floor: `within ${AT_ONCE_MS} ms`,
      isMet: wait <= AT_ONCE_MS,
    },
    {
      what: 'slowed four times, Today stands',
      found: `${spare.toFixed(0)} ms before that`,
      floor: `at least ${SPARE_MS} ms`,
      isMet: spare >= SPARE_MS,
    },
    {
      what: 'first JavaScript file',
      found: `${(own / 1e6).toFixed(3)} MB, ${(own / empty).toFixed(3)} × ${(empty / 1e6).toFixed(3)} MB`,
      floor: `at most ${MOST_JAVASCRIPT} ×`,
      isMet: own <= MOST_JAVASCRIPT * empty,
    },
  ];
}
