import type { FastifyInstance } from 'fastify';
import { ApiError } from './errors';

declare module 'fastify' {
  interface FastifyRequest {
    holdsPermit: boolean;
  }
}

type GoOn = () => void;

const busy = () => new ApiError(503, 'BUSY');

/**
 * A semaphore: so many run at once, the others wait. Waiting people are served in turn, whatever
 * each of them has asked for.
 */
function createSemaphore(permits: number, mostWaiting: number) {
  /** By person; whoever is next comes first. */
  const waiting = new Map<string, GoOn[]>();
  let waitingCount = 0;
  let running = 0;

  function next(): GoOn | undefined {
    const [first] = waiting;
    if (!first) return undefined;
    const [userId, queue] = first;
    waiting.delete(userId);
    const goOn = queue.shift();
    if (queue.length > 0) waiting.set(userId, queue);
    waitingCount -= 1;
    return goOn;
  }

  return {
    isFull: () => waitingCount === mostWaiting,
    isIdle: () => running === 0,
    acquire(userId: string, goOn: GoOn) {
      if (running < permits) {
        running += 1;
        return goOn();
      }
      waiting.set(userId, [...(waiting.get(userId) ?? []), goOn]);
      waitingCount += 1;
    },
    release() {
      const goOn = next();
      if (goOn) goOn();
      else running -= 1;
    },
    /** Whether it was still waiting, and now isn't any more. */
    cancel(userId: string, goOn: GoOn): boolean {
      const queue = waiting.get(userId) ?? [];
      const place = queue.indexOf(goOn);
      if (place < 0) return false;
      queue.splice(place, 1);
      if (queue.length === 0) waiting.delete(userId);
      waitingCount -= 1;
      return true;
    },
  };
}

/**
 * Limits how many requests of one resource run at once. When its tables are locked, it cannot take
 * every connection to the database from all others.
 */
export function limitConcurrency(resource: FastifyInstance, most: number): void {
  const semaphore = createSemaphore(most, 1000);
  resource.decorateRequest('holdsPermit', false);
  resource.addHook('preHandler', (request, _reply, done) => {
    if (semaphore.isFull()) return done(busy());
    request.holdsPermit = true;
    semaphore.acquire(request.userId, done);
  });
  resource.addHook('onSend', (request, _reply, _payload, done) => {
    if (request.holdsPermit) {
      request.holdsPermit = false;
      semaphore.release();
    }
    done();
  });
}

/** More than the phones of one person ask for at the same moment. */
const MOST_OF_ONE = 8;

/**
 * Limits how many requests of one person run at once, from however many connections. The next ones
 * wait with their bodies unread: what one client sends, or never reads, would else fill the memory.
 */
export function limitConcurrencyPerUser(signedIn: FastifyInstance): void {
  const semaphores = new Map<string, ReturnType<typeof createSemaphore>>();
  signedIn.addHook('onRequest', ({ userId }, reply, done) => {
    // She hung up while it was found out who she is.
    if (reply.raw.destroyed) return;
    const semaphore = semaphores.get(userId) ?? createSemaphore(MOST_OF_ONE, 100);
    if (semaphore.isFull()) return done(busy());
    semaphores.set(userId, semaphore);
    reply.raw.once('close', () => {
      if (!semaphore.cancel(userId, done)) semaphore.release();
      if (semaphore.isIdle()) semaphores.delete(userId);
    });
    semaphore.acquire(userId, done);
  });
}
