import type { FastifyInstance, FastifyRequest } from 'fastify';
import { ApiError } from './errors';

const MOST_WAITING = 1000;

/**
 * Lets so many requests of a resource work at once, and the next ones when those have their answers.
 * When its tables are locked, it cannot take every connection to the database from all others.
 */
export function shareFairly(resource: FastifyInstance, most: number): void {
  const waiting: (() => void)[] = [];
  const working = new WeakSet<FastifyRequest>();
  let free = most;
  resource.addHook('preHandler', (request, _reply, done) => {
    const begin = () => {
      working.add(request);
      done();
    };
    if (free > 0) {
      free -= 1;
      begin();
    } else if (waiting.length < MOST_WAITING) waiting.push(begin);
    else done(new ApiError(503, 'BUSY'));
  });
  resource.addHook('onSend', (request, _reply, _payload, done) => {
    if (working.delete(request)) {
      const next = waiting.shift();
      if (next) next();
      else free += 1;
    }
    done();
  });
}
