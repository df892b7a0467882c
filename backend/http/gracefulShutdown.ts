import type { ServerResponse } from 'node:http';
import { Server } from 'node:net';
import { setImmediate, setTimeout } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';

/** However long requests still run or come, the server ends after this time. */
const LAST_REQUESTS_MS = 10_000;
/** When nothing has come for so long, nothing is on its way any more. */
const QUIET_MS = 1000;
/** A moment without a newcomer comes within this time, or hardly at all. */
const CALM_MS = 500;

/**
 * Graceful shutdown: closes the server without losing a request, since a proxy cannot send one again
 * that was cut off. New connections are refused, so that they go elsewhere, and those that stand end
 * with their next answer, which says so. Idle ones, as browsers keep them, are cut off at last.
 */
export function gracefulShutdown(instance: FastifyInstance): () => Promise<void> {
  const { server } = instance;
  const running = new Set<ServerResponse>();
  let isClosing = false;
  let lastSign = 0;
  let signs = 0;
  const takeSign = () => {
    lastSign = Date.now();
    signs += 1;
  };
  const sayGoodbye = (response: ServerResponse) => {
    if (!response.headersSent) response.setHeader('connection', 'close');
  };
  server.on('connection', takeSign);
  server.prependListener('request', (_request, response) => {
    takeSign();
    // It came before the last answer had gone: the server hangs up, and this one never closes.
    if (!response.socket) return;
    running.add(response);
    if (isClosing) sayGoodbye(response);
    response.once('close', () => {
      takeSign();
      running.delete(response);
    });
  });

  /**
   * Closing also cuts off connections that the system has accepted and Node hasn't seen yet. So it
   * happens right after a turn of the event loop in which none has come.
   */
  async function calm() {
    const end = Date.now() + CALM_MS;
    let before: number;
    // New connections are taken up between one of these callbacks and the next.
    await setImmediate();
    do {
      before = signs;
      await setImmediate();
    } while (before !== signs && Date.now() < end);
  }

  return async () => {
    let isEmpty = false;
    await calm();
    // The way of a server for HTTP would hang up at once where a request may just be on its way.
    Server.prototype.close.call(server, () => {
      isEmpty = true;
    });
    isClosing = true;
    running.forEach(sayGoodbye);
    const end = Date.now() + LAST_REQUESTS_MS;
    const isQuiet = () => running.size === 0 && Date.now() > lastSign + QUIET_MS;
    while (!isEmpty && !isQuiet() && Date.now() < end) await setTimeout(20);
    server.closeAllConnections();
    await instance.close();
  };
}
