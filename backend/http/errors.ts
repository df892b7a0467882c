import type { FastifyError, FastifyReply, FastifyRequest } from 'fastify';
import type { Clock } from '../clock';
import { isOwnerGone, isUnstorable } from '../db/pool';

/** A refusal that the client understands by its code. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    /** When the client may try again. */
    readonly retryAt?: Date,
  ) {
    super(code);
  }
}

/** Also for whoever was signed in until her account was deleted a moment ago. */
export const unauthenticated = () => new ApiError(401, 'UNAUTHENTICATED');

export const conflict = () => new ApiError(409, 'REVISION_CONFLICT');

const unreadable: Record<number, string> = { 413: 'REQUEST_TOO_LARGE', 415: 'INVALID_REQUEST' };

function asApiError(error: FastifyError | ApiError): ApiError | undefined {
  if (error instanceof ApiError) return error;
  if (isOwnerGone(error)) return unauthenticated();
  if (isUnstorable(error)) return new ApiError(400, 'INVALID_REQUEST');
  const { statusCode = 500 } = error;
  if (statusCode >= 500) return undefined;
  return new ApiError(statusCode, unreadable[statusCode] ?? 'INVALID_REQUEST');
}

/** Whatever goes wrong, the answer is a JSON text with a code. */
export const answerError =
  (clock: Clock) =>
  (error: FastifyError | ApiError, request: FastifyRequest, reply: FastifyReply): void => {
    const refusal = asApiError(error);
    if (!refusal) {
      // The route's pattern, not its address: logs hold nothing about anybody.
      console.error(`${request.method} ${request.routeOptions.url} failed:`, error.stack);
      reply.code(500).send({ error: { code: 'INTERNAL_ERROR' } });
      return;
    }
    if (refusal.retryAt) {
      const seconds = (refusal.retryAt.getTime() - clock.now().getTime()) / 1000;
      reply.header('retry-after', Math.max(1, Math.ceil(seconds)));
    }
    reply.code(refusal.status).send({ error: { code: refusal.code } });
  };
