import { isDeepStrictEqual } from 'node:util';
import {
  confirmNoNewPeriodRequest,
  saveJournalRequest,
  savePersonalizationRequest,
  setUsualLengthRequest,
  updateEpisodeRequest,
} from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import type { Time } from 'domain/life/times';
import type { FastifyReply } from 'fastify';
import { z } from 'zod';
import { answerPacked } from '../http/compression';
import { conflict } from '../http/errors';
import type { Resource } from '../http/resource';
import { timesIn } from './background';
import {
  confirmNoNewPeriod,
  type Journal,
  saveDays,
  setCycleLength,
  updateEpisode,
} from './journal';
import { changeCycle, readSnapshot } from './store';

type Write = { userId: string; body: { expectedRevision: number } };

/** Every request is answered with the snapshot, which is kept as the bytes to send. */
export const cycleRoutes: Resource = async (server, { pool, clock }) => {
  const today = () => tehranDateKey(clock.now());

  const change = (
    { userId, body }: Write,
    reply: FastifyReply,
    work: (journal: Journal, times: Time[], today: DateKey) => Journal,
  ) => {
    const day = today();
    const changed = changeCycle(pool, userId, day, (cycle) => {
      const { revision, journal, background } = cycle;
      const change = () => work(journal, timesIn(journal, background, day), day);
      if (revision === body.expectedRevision) return { revision: revision + 1, journal: change() };
      // A phone that missed the reply sends the same change again.
      if (isMade(journal, change)) return cycle;
      throw conflict();
    });
    return answerPacked(reply, changed);
  };

  server.get('/v1/me/cycle', ({ userId }, reply) =>
    answerPacked(reply, readSnapshot(pool, userId, today())),
  );

  server.put('/v1/me/cycle/journal', { schema: { body: saveJournalRequest } }, (request, reply) =>
    change(request, reply, (journal, times, day) => saveDays(journal, request.body, times, day)),
  );

  server.post(
    '/v1/me/cycle/confirmation',
    { schema: { body: confirmNoNewPeriodRequest } },
    (request, reply) =>
      change(request, reply, (journal, times, day) =>
        confirmNoNewPeriod(journal, request.body, times, day),
      ),
  );

  server.patch(
    '/v1/me/cycle/episodes/:start',
    { schema: { params: z.object({ start: z.string() }), body: updateEpisodeRequest } },
    (request, reply) =>
      change(request, reply, (journal, times) =>
        updateEpisode(journal, request.params.start, request.body, times),
      ),
  );

  server.put(
    '/v1/me/cycle/personalization',
    { schema: { body: savePersonalizationRequest } },
    (request, reply) =>
      change(request, reply, (journal) => ({
        ...journal,
        personalization: request.body.value,
      })),
  );

  server.put('/v1/me/cycle/length', { schema: { body: setUsualLengthRequest } }, (request, reply) =>
    change(request, reply, (journal) => setCycleLength(journal, request.body.length)),
  );
};

function isMade(journal: Journal, change: () => Journal): boolean {
  try {
    return isDeepStrictEqual(change(), journal);
  } catch {
    return false;
  }
}
