import type { FastifyInstance } from 'fastify';
import { openCipher } from './assistant/lostKey';
import { dropIdleThreads } from './assistant/store';
import { forgetPastCodes } from './auth/codes';
import { systemClock } from './clock';
import { dropPast } from './db/dropPast';
import { openDatabase } from './db/open';
import type { Pool } from './db/pool';
import { dropOldMisses } from './help/gaps';
import { gracefulShutdown } from './http/gracefulShutdown';
import { createServer } from './server';
import { readSettings, type Settings } from './settings';
import { createSender } from './sms/sender';
import { runCommand, StartError } from './startError';

const HOUR = 3_600_000;

/** What is kept for a while only goes in time, also when nobody comes by. */
async function forgetPast(pool: Pool): Promise<void> {
  const now = systemClock.now();
  try {
    await forgetPastCodes(pool, now);
    await dropPast(pool, 'sessions', 'expires_at', now);
    await dropPast(pool, 'used_google_tokens', 'expires_at', now);
    await dropIdleThreads(pool, now);
    await dropOldMisses(pool, now);
  } catch (error) {
    console.error(`What has had its time was not deleted: ${(error as Error).message}`);
  }
}

/** Whether nobody would stay signed in: the clock may be wrong, and what was deleted does not come back. */
async function isClockDoubtful(pool: Pool): Promise<boolean> {
  const now = systemClock.now();
  const { rows } = await pool.query<{ isPast: boolean | null }>(
    'SELECT max(expires_at) < $1 AS "isPast" FROM sessions',
    [now],
  );
  if (!rows[0]?.isPast) return false;
  console.error(
    `It is ${now.toISOString()}, and nobody has been here for months. If the clock is wrong, stop the back end within an hour: then it deletes what has had its time.`,
  );
  return true;
}

async function listen(server: FastifyInstance, { PORT: port, HOST: host }: Settings) {
  try {
    await server.ready();
    return await server.listen({ port, host }).catch(({ code, message }: NodeJS.ErrnoException) => {
      throw new StartError(
        code === 'EADDRINUSE'
          ? `Port ${port} is taken: stop the other program, or set PORT.`
          : `Nothing can listen at HOST ${host}, PORT ${port}: ${message}`,
      );
    });
  } catch (error) {
    // Its connection to the database would keep the process alive.
    await server.close();
    throw error;
  }
}

await runCommand(async () => {
  const settings = readSettings();
  const sendCode = createSender(settings);
  // Heeded from now on: the database's server would go on after a start that is just cut off.
  // Often the same signal comes twice: from a terminal or a supervisor, and from npm.
  const toldToStop = new Promise((resolve) => {
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, resolve);
  });
  const { pool, close } = await openDatabase(settings);
  try {
    const cipher = await openCipher(pool, settings);
    const server = createServer({ pool, clock: systemClock, cipher, settings, sendCode });
    const closeServer = gracefulShutdown(server);
    const address = await listen(server, settings);
    const { SMS_OUTBOX: outbox, SMS_HOOK_URL: hook, WEB_DIR: app } = settings;
    const codes = hook ? 'are sent' : outbox ? `appear in ${outbox}` : 'cannot be sent';
    const name = app ? 'Kelva' : "Kelva's back end";
    console.log(`${name} is ready at ${address} · text-message codes ${codes}`);
    let forgetting = (await isClockDoubtful(pool)) ? undefined : forgetPast(pool);
    const hourly = setInterval(() => {
      forgetting = forgetPast(pool);
    }, HOUR);
    await toldToStop;
    clearInterval(hourly);
    await closeServer();
    await forgetting;
  } finally {
    await close();
  }
});
