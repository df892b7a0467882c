import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Sessions, SignedIn } from '../auth/sessions';
import type { Clock } from '../clock';
import { ApiError } from './errors';

declare module 'fastify' {
  /** Filled on signed-in routes. */
  interface FastifyRequest extends SignedIn {}
}

const bearer = /^Bearer ([\w-]{43})$/i;

/** Keeps an answer out of every cache, so that phones can tell the time by it. */
export const tellTime = (reply: FastifyReply, clock: Clock) =>
  reply.header('cache-control', 'no-store').header('date', clock.now().toUTCString());

/** Lets a request pass only with a good access token. */
export const sessionCheck =
  (sessions: Sessions, clock: Clock) => async (request: FastifyRequest, reply: FastifyReply) => {
    const token = bearer.exec(request.headers.authorization ?? '')?.[1];
    if (!token) throw new ApiError(401, 'UNAUTHENTICATED');
    const { userId, sessionId } = await sessions.check(token);
    request.userId = userId;
    request.sessionId = sessionId;
    tellTime(reply, clock);
  };
