import { createHash } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { ApiError } from './errors';

/** An answer that is made once and given to everybody. */
type PreparedAnswer = {
  type: string;
  body: string | Buffer;
  /** Names this state of it, so that a reader who has it already need not fetch it again. */
  tag: string;
  cacheControl: string;
};

const tagOf = (body: string | Buffer) =>
  `W/"${createHash('sha256').update(body).digest('base64url').slice(0, 16)}"`;

export function preparedJson(value: unknown): PreparedAnswer {
  const body = JSON.stringify(value);
  const type = 'application/json; charset=utf-8';
  return { type, body, tag: tagOf(body), cacheControl: 'no-cache' };
}

export const preparedPicture = (bytes: Buffer, cacheControl: string): PreparedAnswer => ({
  type: 'image/webp',
  body: bytes,
  tag: tagOf(bytes),
  cacheControl,
});

export function give(
  answer: PreparedAnswer | undefined,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  if (!answer) throw new ApiError(404, 'NOT_FOUND');
  reply.header('etag', answer.tag).header('cache-control', answer.cacheControl);
  if (request.headers['if-none-match'] === answer.tag) return reply.code(304).send();
  return reply.type(answer.type).send(answer.body);
}
