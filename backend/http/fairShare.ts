import type { FastifyInstance } from 'fastify';
import { ApiError } from './errors';

declare module 'fastify' {
  interface FastifyRequest {
    hasShare: boolean;
  }
}

const MOST_WAITING = 1000;

/**
 * Lets so many requests of a resource work at once, and the next ones when those have their answers.
 * When its tables are locked, it cannot take every connection to the database from all others.
 */
export function shareFairly(resource: FastifyInstance, most: number): void {
  const waiting: (() => void)[] = [];
  let free = most;
  resource.decorateRequest('hasShare', false);
  resource.addHook('preHandler', (request, _reply, done) => {
    if (free === 0 && waiting.length === MOST_WAITING) return done(new ApiError(503, 'BUSY'));
    request.hasShare = true;
    if (free === 0) {
      waiting.push(done);
      return;
    }
    free -= 1;
    done();
  });
  resource.addHook('onSend', (request, _reply, _payload, done) => {
    if (request.hasShare) {
      request.hasShare = false;
      const next = waiting.shift();
      if (next) next();
      else free += 1;
    }
    done();
  });
}
