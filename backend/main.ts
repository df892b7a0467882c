import { dropIdleThreads } from './assistant/store';
import { forgetPastCodes } from './auth/codes';
import { systemClock } from './clock';
import { openDatabase } from './db/open';
import type { Pool } from './db/pool';
import { createServer } from './server';
import { readSettings } from './settings';
import { createSender } from './sms/sender';
import { runCommand, StartError } from './startError';

const LAST_REQUESTS_MS = 10_000;
const HOUR = 3_600_000;

/** What is kept for a while only goes in time, also when nobody comes by. */
async function forgetPast(pool: Pool): Promise<void> {
  const now = systemClock.now();
  try {
    await forgetPastCodes(pool, now);
    await dropIdleThreads(pool, now);
  } catch (error) {
    console.error(`What has had its time was not deleted: ${(error as Error).message}`);
  }
}

await runCommand(async () => {
  const settings = readSettings();
  const { PORT: port, HOST: host, SMS_OUTBOX: outbox, SMS_HOOK_URL: hook } = settings;
  const sendCode = createSender(settings);
  const database = await openDatabase(settings);
  const server = createServer({ pool: database.pool, clock: systemClock, settings, sendCode });

  let forgetting: NodeJS.Timeout | undefined;
  let running = 0;
  server.server.on('request', (_request, response) => {
    running += 1;
    response.once('close', () => {
      running -= 1;
    });
  });

  /** Running requests end first; then nobody needs the database any more. */
  async function close() {
    clearInterval(forgetting);
    const end = Date.now() + LAST_REQUESTS_MS;
    const hangUp = setInterval(() => {
      // Browsers hold connections open without asking for anything.
      if (running === 0 || Date.now() > end) server.server.closeAllConnections();
    }, 50);
    await server.close();
    clearInterval(hangUp);
    await database.close();
  }
  let closing: Promise<void> | undefined;
  const stop = () => {
    closing ??= close();
    return closing;
  };

  let address: string;
  try {
    address = await server.listen({ port, host });
  } catch (error) {
    await stop();
    const { code, message } = error as NodeJS.ErrnoException;
    throw new StartError(
      code === 'EADDRINUSE'
        ? `Port ${port} is taken: stop the other program, or set PORT.`
        : `Nothing can listen at HOST ${host}, PORT ${port}: ${message}`,
    );
  }
  forgetPast(database.pool);
  forgetting = setInterval(forgetPast, HOUR, database.pool);
  // Often the same signal comes twice: from a terminal or a supervisor, and from npm.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
    process.on(signal, () => void stop());
  const codes = hook ? 'are sent' : outbox ? `appear in ${outbox}` : 'cannot be sent';
  const name = settings.WEB_DIR ? 'Kelva' : "Kelva's back end";
  console.log(`${name} is ready at ${address} · text-message codes ${codes}`);
});
