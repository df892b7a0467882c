/*
 * Measures what share of frames come late while the ring is dragged and while the calendar
 * scrolls, at normal speed and with the processor slowed four times. One signed-in phone serves
 * for everything, and the median of the runs becomes the figure. A browser trace is recorded
 * around each movement, and the share is worked out from its events afterwards.
 */
import { type Phone, settled } from 'journeys/support/phone';
import { type Figure, median } from './figures';
import { signedInPhone, slowDown } from './signedIn';

const RUNS = 5;
const LATE_MS = 20;
const DRAG_MS = 3000;

type Page = Phone['page'];

type TraceEvent = {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  /** When it began, in microseconds, and how much of the processor's time it took. */
  ts: number;
  tdur?: number;
};

/**
 * The share of frames that the page itself kept waiting: for the task that was running when they
 * were due, and for their own work. In the processor's time, so that a busy machine changes little.
 */
async function lateFrames(page: Page, work: () => Promise<unknown>): Promise<number> {
  const browser = page.context().browser();
  if (!browser) throw new Error('The browser is gone');
  await browser.startTracing(page, { categories: ['toplevel', 'blink'] });
  // Asking for the next frame in each frame keeps them coming throughout the work, even when
  // nothing on the page changes. Clearing the flag ends the loop.
  await page.evaluate(`
    globalThis.watching = true;
    requestAnimationFrame(function next() {
      if (watching) requestAnimationFrame(next);
    });`);
  await work();
  await page.evaluate('watching = false');
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());

  const events = (traceEvents as TraceEvent[])
    .filter(({ ph }) => ph === 'X')
    .sort((one, other) => one.ts - other.ts);
  const frames = events.filter(({ name }) => name === 'PageAnimator::serviceScriptedAnimations');
  // Other threads and processes run tasks too, so only those on the thread of the first frame are
  // kept.
  const tasks = events.filter(
    ({ name, pid, tid }) =>
      name === 'ThreadControllerImpl::RunTask' && pid === frames[0]?.pid && tid === frames[0].tid,
  );
  const late = frames.filter((frame, index) => {
    // The first frame has none before it: its span is empty, and it never counts as late.
    const last = frames[index - 1]?.ts ?? frame.ts;
    const since = tasks.filter(({ ts }) => last < ts && ts <= frame.ts);
    // The events are in order of time, so the last task to begin is the one the frame runs in. Of
    // those before it only the longest counts: tasks of 12 and 3 ms, then an own one of 10, make
    // 22 ms, which is late. The 0 stands in when there were none before.
    const [own = 0, ...before] = since.map(({ tdur = 0 }) => tdur).reverse();
    return own + Math.max(0, ...before) > LATE_MS * 1000;
  });
  return late.length / frames.length;
}

/** Leads a finger round the ring, most of the way. */
async function dragRing(page: Page) {
  const session = await page.context().newCDPSession(page);
  const ring = await page.locator('[aria-valuemax]').first().boundingBox();
  if (!ring) throw new Error('There is no ring to drag');
  const touch = (type: 'touchStart' | 'touchMove', turn: number) => {
    // Turn 0 is the top of the ring and 0.25 its right side, at 0.94 of the width.
    const angle = 2 * Math.PI * turn;
    const x = ring.x + ring.width * (0.5 + 0.44 * Math.sin(angle));
    const y = ring.y + ring.height * (0.5 - 0.44 * Math.cos(angle));
    return session.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  };
  await touch('touchStart', 0.05);
  const start = performance.now();
  // The place follows the time passed, not the number of moves: after 1500 ms the finger is at
  // turn 0.45. A slow page gets fewer moves over the same path.
  for (let passed = 0; passed < DRAG_MS; passed = performance.now() - start) {
    await touch('touchMove', 0.05 + (0.8 * passed) / DRAG_MS);
    await page.waitForTimeout(8);
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}

/** Two years back or forth, at the speed of a quick thumb. */
const scrollCalendar = (page: Page, run: number) =>
  page.evaluate(`new Promise((done) => {
    const list = document.querySelector('[data-testid=calendar-month-list]');
    const start = performance.now();
    let gone = 0;
    requestAnimationFrame(function move() {
      const way = 2.4 * (performance.now() - start);
      list.scrollTop += ${run % 2 ? 1 : -1} * (way - gone);
      gone = way;
      if (way < 24 * 400) requestAnimationFrame(move);
      else done();
    });
  })`);

export async function measureFrames(): Promise<Figure[]> {
  const phone = await signedInPhone();
  const { page } = phone;
  const figures: Figure[] = [];
  for (const { what, path, work } of [
    { what: 'ring dragged', path: '/today', work: dragRing },
    { what: 'two years of the calendar', path: '/calendar', work: scrollCalendar },
  ]) {
    await page.goto(path);
    await settled(phone);
    for (const rate of [1, 4]) {
      const session = await slowDown(page, rate);
      const shares: number[] = [];
      // scrollCalendar takes its direction from the run: even runs scroll up, odd ones back down.
      // dragRing ignores it.
      for (let run = 0; run < RUNS; run += 1)
        shares.push(await lateFrames(page, () => work(page, run)));
      await session.detach();
      const share = median(shares);
      figures.push({
        what: rate === 1 ? what : `${what}, slowed four times`,
        found: `${(100 * share).toFixed(1)} %`,
        floor: rate === 1 ? 'none' : 'under 5 %',
        isMet: rate === 1 ? share === 0 : share < 0.05,
      });
    }
  }
  return figures;
}
