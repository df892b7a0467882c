/*
 * Prepares answers with their type and etag ahead of time, and then sends either the body or a
 * bare 304. The tag is derived from the body alone, so it changes only when the content does.
 */
import { createHash } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { ApiError } from './errors';

/** An answer that is made once and given to everybody. */
type PreparedAnswer = {
  type: string;
  body: string | Buffer;
  etag: string;
  cacheControl: string;
};

/**
 * Weak, because the same answer may go out gzipped or plain. Sixteen base64url characters keep 96
 * bits of the hash.
 */
const etagOf = (body: string | Buffer) =>
  `W/"${createHash('sha256').update(body).digest('base64url').slice(0, 16)}"`;

export function preparedJson(value: unknown): PreparedAnswer {
  const body = JSON.stringify(value);
  const type = 'application/json; charset=utf-8';
  // With no-cache a client may keep the answer but has to ask each time whether it still holds.
  return { type, body, etag: etagOf(body), cacheControl: 'no-cache' };
}

export const preparedPicture = (bytes: Buffer, cacheControl: string): PreparedAnswer => ({
  type: 'image/webp',
  body: bytes,
  etag: etagOf(bytes),
  cacheControl,
});

/** Sends it, or only a 304 to a reader who has it already. */
export function sendWithEtag(
  answer: PreparedAnswer | undefined,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  if (!answer) throw new ApiError(404, 'NOT_FOUND');
  // Set before the comparison, so that the 304 carries them too.
  reply.header('etag', answer.etag).header('cache-control', answer.cacheControl);
  if (request.headers['if-none-match'] === answer.etag) return reply.code(304).send();
  return reply.type(answer.type).send(answer.body);
}
