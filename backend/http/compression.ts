import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

const compress = promisify(gzip);

/** Shorter answers fit into a few packets anyway. */
const worthIt = 4096;

/** Years of records shrink to a tenth, which counts on a phone far from the next mast. */
export function compressAnswers(server: FastifyInstance): void {
  server.addHook('onSend', (request, reply, payload, done) => {
    const isWhole = typeof payload === 'string' || Buffer.isBuffer(payload);
    const isWanted = /\bgzip\b/.test(String(request.headers['accept-encoding']));
    const isPicture = String(reply.getHeader('content-type')).startsWith('image/');
    if (!isWhole || payload.length < worthIt || !isWanted || isPicture) return done(null, payload);
    compress(payload, { level: 4 }).then((compressed) => {
      reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
      reply.removeHeader('content-length');
      done(null, compressed);
    }, done);
  });
}
