import type { FastifyError, FastifyInstance } from 'fastify';
import type { Clock } from '../clock';
import { isUnstorable } from '../db/pool';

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

export const conflict = () => new ApiError(409, 'REVISION_CONFLICT');

const unreadable: Record<number, string> = { 413: 'REQUEST_TOO_LARGE', 415: 'INVALID_REQUEST' };

function asApiError(error: FastifyError | ApiError): ApiError | undefined {
  if (error instanceof ApiError) return error;
  if (isUnstorable(error)) return new ApiError(400, 'INVALID_REQUEST');
  const { statusCode = 500 } = error;
  if (statusCode >= 500) return undefined;
  return new ApiError(statusCode, unreadable[statusCode] ?? 'INVALID_REQUEST');
}

/** Whatever goes wrong, the answer is a JSON text with a code. */
export function answerErrors(server: FastifyInstance, clock: Clock): void {
  server.setErrorHandler<FastifyError | ApiError>((error, request, reply) => {
    const refusal = asApiError(error);
    if (!refusal) {
      // The route's pattern, not its address: logs hold nothing about anybody.
      console.error(`${request.method} ${request.routeOptions.url} failed:`, error.stack);
      return reply.code(500).send({ error: { code: 'INTERNAL_ERROR' } });
    }
    if (refusal.retryAt) {
      const seconds = (refusal.retryAt.getTime() - clock.now().getTime()) / 1000;
      reply.header('retry-after', Math.max(1, Math.ceil(seconds)));
    }
    return reply.code(refusal.status).send({ error: { code: refusal.code } });
  });
}
