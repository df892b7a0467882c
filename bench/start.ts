import { statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { after } from 'node:test';
import { serveWebApp } from 'backend/http/webApp';
import fastify from 'fastify';
import { newPhone, type Phone } from 'journeys/support/phone';
import { type Figure, median } from './figures';
import { signedInPhone, slowDown, webFolder } from './signedIn';

const RUNS = 9;
const MOST = 1.5;

const options = { reducedMotion: 'reduce' } as const;

type App = {
  phone: Phone;
  folder: string;
  /** What is touched, and what can be seen once the touch was answered. */
  touched: string;
  answer: string;
};

async function emptyScreen(): Promise<App> {
  const folder = resolve(process.env.EMPTY_DIR ?? 'bench/emptyScreen/dist');
  const server = fastify();
  serveWebApp(server, folder);
  after(() => server.close());
  return {
    phone: await newPhone(await server.listen({ port: 0 }), 0, [], options),
    folder,
    touched: '[role=button]',
    answer: '[aria-selected=true]',
  };
}

const today = async (): Promise<App> => ({
  phone: await signedInPhone(options),
  folder: webFolder,
  touched: '[aria-label="پررنگ کردن روزهای پریود روی حلقه"]',
  answer: '[aria-label="نمایش همهٔ روزها"]',
});

/** Opens the app anew, and touches it as soon as there is something to touch. */
async function start({ phone, folder, touched, answer }: App) {
  // Each in a tab of its own: leaving a page costs the next one in the same tab some of its time.
  const page = await phone.page.context().newPage();
  await slowDown(page, 4);
  await page.goto('/', { waitUntil: 'commit' });
  const place = await page.waitForFunction((selector) => {
    const control = document.querySelector(selector);
    if (!control) return null;
    const { left, top, width, height } = control.getBoundingClientRect();
    const middle = { x: left + width / 2, y: top + height / 2 };
    return control.contains(document.elementFromPoint(middle.x, middle.y)) ? middle : null;
  }, touched);
  const { x, y } = (await place.jsonValue()) as { x: number; y: number };
  await page.touchscreen.tap(x, y);
  const end = await page.waitForFunction(
    (selector) => document.querySelector(selector) && performance.now(),
    answer,
  );
  const scripts = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname),
  );
  const bytes = scripts
    .filter((path) => path.endsWith('.js'))
    .reduce((sum, path) => sum + statSync(join(folder, path)).size, 0);
  const time = (await end.jsonValue()) as number;
  await page.close();
  return { time, bytes };
}

export async function measureStart(): Promise<Figure[]> {
  const apps = [await today(), await emptyScreen()] as const;
  // The first start of each fills the browser's caches.
  for (const app of apps) await start(app);
  const found: Awaited<ReturnType<typeof start>>[][] = [[], []];
  for (let run = 0; run < RUNS; run += 1)
    for (const [index, app] of apps.entries()) found[index]?.push(await start(app));

  const compare = (what: string, of: 'time' | 'bytes', words: (value: number) => string) => {
    const [own = 0, empty = 0] = found.map((runs) => median(runs.map((run) => run[of])));
    return {
      what,
      found: `${words(own)}, ${(own / empty).toFixed(2)} × ${words(empty)}`,
      floor: `at most ${MOST} ×`,
      isMet: own <= MOST * empty,
    };
  };
  return [
    compare('until a touch is answered', 'time', (value) => `${value.toFixed(0)} ms`),
    compare('JavaScript', 'bytes', (value) => `${(value / 1e6).toFixed(2)} MB`),
  ];
}
