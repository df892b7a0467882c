import { isDeepStrictEqual } from 'node:util';
import {
  confirmNoNewPeriodRequest,
  saveJournalRequest,
  savePersonalizationRequest,
  setUsualLengthRequest,
  updateEpisodeRequest,
} from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import type { FastifyReply } from 'fastify';
import { z } from 'zod';
import { answerPacked } from '../http/compression';
import { conflict } from '../http/errors';
import type { Resource } from '../http/resource';
import {
  confirmNoNewPeriod,
  type Journal,
  saveDays,
  setCycleLength,
  updateEpisode,
} from './journal';
import { type Cycle, changeCycle, readSnapshot } from './store';

type Write = { userId: string; body: { expectedRevision: number } };

/** Every request is answered with the snapshot, which is kept as the bytes to send. */
export const cycleRoutes: Resource = async (server, { pool, clock }) => {
  const today = () => tehranDateKey(clock.now());

  const change = (
    { userId, body }: Write,
    reply: FastifyReply,
    work: (cycle: Cycle, today: DateKey) => Journal,
  ) => {
    const day = today();
    const changed = changeCycle(pool, userId, day, (cycle) => {
      if (cycle.revision === body.expectedRevision)
        return { ...cycle, revision: cycle.revision + 1, journal: work(cycle, day) };
      // A phone that missed the reply sends the same change again.
      if (isMade(cycle.journal, () => work(cycle, day))) return cycle;
      throw conflict();
    });
    return answerPacked(reply, changed);
  };

  server.get('/v1/me/cycle', ({ userId }, reply) =>
    answerPacked(reply, readSnapshot(pool, userId, today())),
  );

  server.put('/v1/me/cycle/journal', { schema: { body: saveJournalRequest } }, (request, reply) =>
    change(request, reply, ({ journal, background }, day) =>
      saveDays(journal, request.body, background, day),
    ),
  );

  server.post(
    '/v1/me/cycle/confirmation',
    { schema: { body: confirmNoNewPeriodRequest } },
    (request, reply) =>
      change(request, reply, ({ journal, background }, day) =>
        confirmNoNewPeriod(journal, request.body, background, day),
      ),
  );

  server.patch(
    '/v1/me/cycle/episodes/:start',
    { schema: { params: z.object({ start: z.string() }), body: updateEpisodeRequest } },
    (request, reply) =>
      change(request, reply, ({ journal }) =>
        updateEpisode(journal, request.params.start, request.body),
      ),
  );

  server.put(
    '/v1/me/cycle/personalization',
    { schema: { body: savePersonalizationRequest } },
    (request, reply) =>
      change(request, reply, ({ journal }) => ({
        ...journal,
        personalization: request.body.value,
      })),
  );

  server.put('/v1/me/cycle/length', { schema: { body: setUsualLengthRequest } }, (request, reply) =>
    change(request, reply, ({ journal }) => setCycleLength(journal, request.body.length)),
  );
};

function isMade(journal: Journal, change: () => Journal): boolean {
  try {
    return isDeepStrictEqual(change(), journal);
  } catch {
    return false;
  }
}
