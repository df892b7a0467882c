import { promisify } from 'node:util';
import { gunzip, gzip } from 'node:zlib';
import type { FastifyInstance, FastifyReply } from 'fastify';

const compress = promisify(gzip);
const decompress = promisify(gunzip);

/** Shorter answers fit into a few packets anyway. */
const worthIt = 4096;

/** JSON text as it is kept and sent when it is read far more often than it changes. */
export type PackedJson = Buffer;

export const packJson = (value: unknown): Promise<PackedJson> =>
  compress(JSON.stringify(value), { level: 4 });

export const unpackJson = async (packed: PackedJson): Promise<unknown> =>
  JSON.parse((await decompress(packed)).toString());

export async function answerPacked(reply: FastifyReply, packed: Promise<PackedJson>) {
  const bytes = await packed;
  reply.type('application/json; charset=utf-8').header('content-encoding', 'gzip');
  return bytes;
}

/** Years of records shrink to a tenth, which counts on a phone far from the next mast. */
export function compressAnswers(server: FastifyInstance): void {
  server.addHook('onSend', (request, reply, payload, done) => {
    const isBytes = Buffer.isBuffer(payload);
    if (!isBytes && typeof payload !== 'string') return done(null, payload);
    const isWanted = /\bgzip\b/.test(String(request.headers['accept-encoding']));
    if (isBytes && reply.getHeader('content-encoding') === 'gzip') {
      reply.header('vary', 'accept-encoding');
      if (isWanted) return done(null, payload);
      reply.removeHeader('content-encoding');
      decompress(payload).then((text) => done(null, text), done);
      return;
    }
    const isPicture = String(reply.getHeader('content-type')).startsWith('image/');
    if (payload.length < worthIt || !isWanted || isPicture) return done(null, payload);
    compress(payload, { level: 4 }).then((compressed) => {
      reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
      reply.removeHeader('content-length');
      done(null, compressed);
    }, done);
  });
}
