import type { FastifyInstance } from 'fastify';
import { ApiError } from './errors';

declare module 'fastify' {
  interface FastifyRequest {
    hasShare: boolean;
  }
}

type GoOn = () => void;

const busy = () => new ApiError(503, 'BUSY');

/** Lets so many in at once, and the next ones when others leave. */
function createDoor(most: number, mostWaiting: number) {
  const waiting: GoOn[] = [];
  let inside = 0;
  return {
    isBlocked: () => waiting.length === mostWaiting,
    isDeserted: () => inside === 0,
    enter(goOn: GoOn) {
      if (inside === most) return waiting.push(goOn);
      inside += 1;
      goOn();
    },
    /** Names itself who may still be waiting, and then gives that up. */
    leave(goOn?: GoOn) {
      const place = goOn ? waiting.indexOf(goOn) : -1;
      if (place >= 0) return waiting.splice(place, 1);
      const next = waiting.shift();
      if (next) next();
      else inside -= 1;
    },
  };
}

/**
 * Lets so many requests of a resource work at once, and the next ones when those have their answers.
 * When its tables are locked, it cannot take every connection to the database from all others.
 */
export function shareFairly(resource: FastifyInstance, most: number): void {
  const door = createDoor(most, 1000);
  resource.decorateRequest('hasShare', false);
  resource.addHook('preHandler', (request, _reply, done) => {
    if (door.isBlocked()) return done(busy());
    request.hasShare = true;
    door.enter(done);
  });
  resource.addHook('onSend', (request, _reply, _payload, done) => {
    if (request.hasShare) {
      request.hasShare = false;
      door.leave();
    }
    done();
  });
}

/** More than the phones of one person ask for at the same moment. */
const MOST_OF_ONE = 8;

/**
 * Nobody keeps more requests than that going at once, from however many connections. The next ones
 * wait with their bodies unread: what one client sends, or never reads, would else fill the memory.
 */
export function takeTurns(signedIn: FastifyInstance): void {
  const doors = new Map<string, ReturnType<typeof createDoor>>();
  signedIn.addHook('onRequest', ({ userId }, reply, done) => {
    // She hung up while it was found out who she is.
    if (reply.raw.destroyed) return;
    const door = doors.get(userId) ?? createDoor(MOST_OF_ONE, 100);
    if (door.isBlocked()) return done(busy());
    doors.set(userId, door);
    reply.raw.once('close', () => {
      door.leave(done);
      if (door.isDeserted()) doors.delete(userId);
    });
    door.enter(done);
  });
}
