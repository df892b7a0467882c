import { promisify } from 'node:util';
import { gunzipSync, gzip, gzipSync } from 'node:zlib';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

const compress = promisify(gzip);

/** Shorter answers fit into a few packets anyway. */
const WORTH_IT = 4096;

/** JSON text as it is kept and sent when it is read far more often than it changes. */
export type PackedJson = Buffer;

/**
 * For the few thousand letters of a journal. The usual quarter of a megabyte of working memory would
 * cost more than the work, and so would another thread.
 */
const small = { level: 1, windowBits: 12, memLevel: 5, chunkSize: 8192 };

export const packJson = (value: unknown): PackedJson => gzipSync(JSON.stringify(value), small);

export const unpackJson = (packed: PackedJson): unknown =>
  JSON.parse(gunzipSync(packed).toString());

export async function answerPacked(reply: FastifyReply, packed: Promise<PackedJson>) {
  const bytes = await packed;
  reply.type('application/json; charset=utf-8').header('content-encoding', 'gzip');
  return bytes;
}

export const takesGzip = ({ headers }: FastifyRequest): boolean =>
  /\bgzip\b/.test(String(headers['accept-encoding']));

/** Years of records shrink to a tenth, which counts on a phone far from the next mast. */
export function compressAnswers(server: FastifyInstance): void {
  server.addHook('onSend', (request, reply, payload, done) => {
    const isBytes = Buffer.isBuffer(payload);
    if (!isBytes && typeof payload !== 'string') return done(null, payload);
    const isWanted = takesGzip(request);
    if (isBytes && reply.getHeader('content-encoding') === 'gzip') {
      reply.header('vary', 'accept-encoding');
      if (isWanted) return done(null, payload);
      reply.removeHeader('content-encoding');
      return done(null, gunzipSync(payload));
    }
    const isPicture = String(reply.getHeader('content-type')).startsWith('image/');
    if (payload.length < WORTH_IT || !isWanted || isPicture) return done(null, payload);
    compress(payload, { level: 4 }).then((compressed) => {
      reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
      reply.removeHeader('content-length');
      done(null, compressed);
    }, done);
  });
}
