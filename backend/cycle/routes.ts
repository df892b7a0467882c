import {
  confirmNoNewPeriodRequest,
  saveJournalRequest,
  savePersonalizationRequest,
  setUsualLengthRequest,
  updateEpisodeRequest,
} from 'domain/api/cycle';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { z } from 'zod';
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

/** Every request is answered with the snapshot, which is kept as the JSON text to send. */
export const cycleRoutes: Resource = async (server, { pool, clock }) => {
  const today = () => tehranDateKey(clock.now());

  const change = ({ userId, body }: Write, work: (cycle: Cycle, today: DateKey) => Journal) => {
    const day = today();
    return changeCycle(pool, userId, day, (cycle) => {
      if (cycle.revision !== body.expectedRevision) throw conflict();
      return { ...cycle, revision: cycle.revision + 1, journal: work(cycle, day) };
    });
  };

  server.addHook('preHandler', async (_request, reply) => {
    reply.type('application/json; charset=utf-8');
  });

  server.get('/v1/me/cycle', ({ userId }) => readSnapshot(pool, userId, today()));

  server.put('/v1/me/cycle/journal', { schema: { body: saveJournalRequest } }, (request) =>
    change(request, ({ journal, background }, day) =>
      saveDays(journal, request.body, background, day),
    ),
  );

  server.post(
    '/v1/me/cycle/confirmation',
    { schema: { body: confirmNoNewPeriodRequest } },
    (request) =>
      change(request, ({ journal, background }, day) =>
        confirmNoNewPeriod(journal, request.body, background, day),
      ),
  );

  server.patch(
    '/v1/me/cycle/episodes/:start',
    { schema: { params: z.object({ start: z.string() }), body: updateEpisodeRequest } },
    (request) =>
      change(request, ({ journal }) => updateEpisode(journal, request.params.start, request.body)),
  );

  server.put(
    '/v1/me/cycle/personalization',
    { schema: { body: savePersonalizationRequest } },
    (request) =>
      change(request, ({ journal }) => ({ ...journal, personalization: request.body.value })),
  );

  server.put('/v1/me/cycle/length', { schema: { body: setUsualLengthRequest } }, (request) =>
    change(request, ({ journal }) => setCycleLength(journal, request.body.length)),
  );
};
