import { systemClock } from './clock';
import { openDatabase } from './db/open';
import { createServer } from './server';
import { readSettings } from './settings';
import { createSender } from './sms/sender';
import { runCommand, StartError } from './startError';

const LAST_REQUESTS_MS = 10_000;

await runCommand(async () => {
  const settings = readSettings();
  const { PORT: port, HOST: host, SMS_OUTBOX: outbox, SMS_HOOK_URL: hook } = settings;
  const sendCode = createSender(settings);
  const database = await openDatabase(settings);
  const server = createServer({ pool: database.pool, clock: systemClock, settings, sendCode });

  let running = 0;
  server.server.on('request', (_request, response) => {
    running += 1;
    response.once('close', () => {
      running -= 1;
    });
  });

  /** Running requests end first; then nobody needs the database any more. */
  async function close() {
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
  // Often the same signal comes twice: from a terminal or a supervisor, and from npm.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
    process.on(signal, () => void stop());
  const codes = hook ? 'are sent' : outbox ? `appear in ${outbox}` : 'cannot be sent';
  const name = settings.WEB_DIR ? 'Kelva' : "Kelva's back end";
  console.log(`${name} is ready at ${address} · text-message codes ${codes}`);
});
