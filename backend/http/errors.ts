import type { Socket } from 'node:net';
import type { FastifyError, FastifyReply, FastifyRequest } from 'fastify';
import type { Clock } from '../clock';
import { isOwnerGone, isUnavailable, isUnstorable } from '../db/pool';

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
      const [status, code, reason] = isUnavailable(error)
        ? [503, 'BUSY', error.message]
        : [500, 'INTERNAL_ERROR', error.stack];
      // The route's pattern, not its address: logs hold nothing about anybody.
      const moment = clock.now().toISOString();
      console.error(`${moment} ${request.method} ${request.routeOptions.url} failed:`, reason);
      reply.code(status).send({ error: { code } });
      return;
    }
    if (refusal.retryAt) {
      const seconds = (refusal.retryAt.getTime() - clock.now().getTime()) / 1000;
      reply.header('retry-after', Math.max(1, Math.ceil(seconds)));
    }
    reply.code(refusal.status).send({ error: { code: refusal.code } });
  };

/** For what is no request at all, or stops in the middle of one. */
export function refuseUnreadable({ code }: NodeJS.ErrnoException, socket: Socket): void {
  if (!socket.writable) return;
  const [status, refusal] = {
    ERR_HTTP_REQUEST_TIMEOUT: ['408 Request Timeout', 'REQUEST_TIMEOUT'],
    HPE_HEADER_OVERFLOW: ['431 Request Header Fields Too Large', 'REQUEST_TOO_LARGE'],
  }[code ?? ''] ?? ['400 Bad Request', 'INVALID_REQUEST'];
  const body = JSON.stringify({ error: { code: refusal } });
  const head = `content-type: application/json\r\ncontent-length: ${body.length}\r\nconnection: close`;
  socket.write(`HTTP/1.1 ${status}\r\n${head}\r\n\r\n${body}`);
  socket.destroy();
}
