import type { ServerResponse } from 'node:http';
import { Server } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';

/** However long requests still run or come, the server ends after this time. */
const LAST_REQUESTS_MS = 10_000;
/** When nothing has come for so long, nothing is on its way any more. */
const QUIET_MS = 1000;

/**
 * How to close the server without losing a request: a proxy cannot send one again that was cut off.
 * New connections are refused, so that they go elsewhere, and those that stand end with their next
 * answer, which says so. Ones on which nothing is asked are hung up at last, as browsers hold them.
 */
export function gentleClose(instance: FastifyInstance): () => Promise<void> {
  const { server } = instance;
  const running = new Set<ServerResponse>();
  let isClosing = false;
  let lastSign = 0;
  const takeSign = () => {
    lastSign = Date.now();
  };
  const sayGoodbye = (response: ServerResponse) => {
    if (!response.headersSent) response.setHeader('connection', 'close');
  };
  server.on('connection', takeSign);
  server.prependListener('request', (_request, response) => {
    takeSign();
    running.add(response);
    if (isClosing) sayGoodbye(response);
    response.once('close', () => {
      takeSign();
      running.delete(response);
    });
  });

  return async () => {
    isClosing = true;
    running.forEach(sayGoodbye);
    let isEmpty = false;
    // The way of a server for HTTP would hang up at once where a request may just be on its way.
    Server.prototype.close.call(server, () => {
      isEmpty = true;
    });
    const end = Date.now() + LAST_REQUESTS_MS;
    const isQuiet = () => running.size === 0 && Date.now() > lastSign + QUIET_MS;
    while (!isEmpty && !isQuiet() && Date.now() < end) await setTimeout(20);
    server.closeAllConnections();
    await instance.close();
  };
}
