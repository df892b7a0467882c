import { pipeline, Readable } from 'node:stream';
import { createGzip } from 'node:zlib';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { takesGzip } from './compression';

/** A list that comes in parts, each read when the one before it was sent. */
export type Parts<Item> = AsyncGenerator<Item[]>;

const isParts = (value: unknown): value is Parts<unknown> =>
  typeof value === 'object' && value !== null && Symbol.asyncIterator in value;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** The JSON text of a value, whose records may hold lists in parts. */
async function* jsonOf(value: unknown): AsyncGenerator<string> {
  if (isParts(value)) {
    let before = '[';
    for await (const items of value) {
      if (items.length === 0) continue;
      yield before + JSON.stringify(items).slice(1, -1);
      before = ',';
    }
    yield before === '[' ? '[]' : ']';
  } else if (isRecord(value)) {
    let before = '{';
    for (const [name, held] of Object.entries(value)) {
      if (held === undefined) continue;
      yield `${before}${JSON.stringify(name)}:`;
      yield* jsonOf(held);
      before = ',';
    }
    yield before === '{' ? '{}' : '}';
  } else yield JSON.stringify(value);
}

/** Sends what may be too long to be held as a whole, no faster than it is received. */
export function answerLong(
  request: FastifyRequest,
  reply: FastifyReply,
  value: Record<string, unknown>,
) {
  reply.type('application/json; charset=utf-8').header('vary', 'accept-encoding');
  const text = Readable.from(jsonOf(value));
  if (!takesGzip(request)) return reply.send(text);
  reply.header('content-encoding', 'gzip');
  return reply.send(pipeline(text, createGzip({ level: 4 }), () => {}));
}
