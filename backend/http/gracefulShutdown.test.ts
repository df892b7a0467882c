/*
 * Takes a real server through a shutdown while one keep-alive agent goes on asking: replies stay
 * good until one announces the close, and the next connection is refused.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { Agent, type IncomingMessage, request } from 'node:http';
import { test } from 'node:test';
import fastify from 'fastify';
import { gracefulShutdown } from './gracefulShutdown';

test('what a proxy sends on a standing connection is answered while the server closes', async () => {
  const server = fastify();
  server.post('/', async () => ({}));
  const close = gracefulShutdown(server);
  const address = await server.listen({ port: 0 });
  const agent = new Agent({ keepAlive: true });
  const ask = async () => {
    const [reply]: IncomingMessage[] = await once(
      request(address, { method: 'POST', agent }).end(),
      'response',
    );
    // Until the body is read to its end, the agent can't use this connection for the next request.
    await once(reply?.resume() as IncomingMessage, 'end');
    return [reply?.statusCode, reply?.headers.connection];
  };
  assert.deepEqual(await ask(), [200, 'keep-alive']);
  const closing = close();
  let reply = await ask();
  // Closing waits a few turns of the event loop first, so early replies may still say keep-alive.
  while (reply[1] === 'keep-alive') reply = await ask();
  assert.deepEqual(reply, [200, 'close']);
  await assert.rejects(ask, { code: 'ECONNREFUSED' });
  await closing;
});
