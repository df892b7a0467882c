/*
 * Lets a user read one day of the daily log, page back through it, or save several days. The
 * handlers pass the request's userId and input on to the store, and only saving checks more here:
 * which days may come in.
 */
import { dailyListQuery, dailyParams, saveDailyRequest } from 'domain/api/daily';
import { tehranDateKey } from 'domain/dateKeys';
import { ApiError } from '../http/errors';
import type { Resource } from '../http/resource';
import { listEntries, readEntry, saveEntries } from './store';

/** Several days are saved together, and notes may be long. */
const LARGEST_SAVE = 1024 * 1024;
/** Nobody who logs was born before it. */
const EARLIEST_DAY = '1900-01-01';

export const dailyRoutes: Resource = async (server, { pool, clock }) => {
  server.get('/v1/me/daily/:date', { schema: { params: dailyParams } }, ({ userId, params }) =>
    readEntry(pool, userId, params.date),
  );

  server.get(
    '/v1/me/daily',
    { schema: { querystring: dailyListQuery } },
    async ({ userId, query }, reply) => {
      // listEntries gives finished JSON text, and a bare string does not say that it is JSON.
      reply.type('application/json; charset=utf-8');
      return listEntries(pool, userId, query.before);
    },
  );

  server.put(
    '/v1/me/daily',
    { schema: { body: saveDailyRequest }, bodyLimit: LARGEST_SAVE },
    async ({ userId, body: { entries } }) => {
      const today = tehranDateKey(clock.now());
      const days = new Set(entries.map(({ date }) => date));
      // Year-first dates compare as text in order of time. One day given twice makes a set of 1
      // against a length of 2, so the whole save is refused.
      const isSound =
        days.size === entries.length &&
        entries.every(({ date }) => date >= EARLIEST_DAY && date <= today);
      if (!isSound) throw new ApiError(400, 'INVALID_DAILY_ENTRY');
      return { items: await saveEntries(pool, userId, entries) };
    },
  );
};
