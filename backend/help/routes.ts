/*
 * Serves the help from memory and counts searches that found nothing. The articles are read once
 * at registration; the whole catalog and the single articles both come from that one object, so
 * they cannot differ. Only the reports of misses touch the database.
 */
import type { HelpCatalog } from 'domain/api/help';
import { helpParams, reportMissRequest } from 'domain/api/support';
import { normalizeContent } from 'domain/content';
import { preparedJson, sendWithEtag } from '../http/cachedAnswer';
import { ApiError } from '../http/errors';
import { limitRate } from '../http/rateLimit';
import type { Resource } from '../http/resource';
import { senderOf } from '../http/senders';
import { readHelpArticles } from './articles';

const mostMisses = { most: 60, seconds: 3600 };

/** How the app is used, for everybody, signed in or not. */
export const helpRoutes: Resource = async (server, { pool, clock }) => {
  const catalog: HelpCatalog = { articles: await readHelpArticles() };
  // Serialized and hashed here once, so that a request costs neither.
  const prepared = preparedJson(catalog);
  server.get('/v1/help', async (request, reply) => sendWithEtag(prepared, request, reply));

  server.get('/v1/help/articles/:id', { schema: { params: helpParams } }, async ({ params }) => {
    const article = catalog.articles.find(({ id }) => id === params.id);
    if (!article) throw new ApiError(404, 'NOT_FOUND');
    return article;
  });

  server.post(
    '/v1/help/misses',
    { schema: { body: reportMissRequest } },
    async ({ ip, body: { query } }) => {
      const now = clock.now();
      // Counted by sender, as the route knows no user, and before the insert, so that a refused
      // report leaves no row.
      await limitRate(pool, `help-miss ${senderOf(ip)}`, mostMisses, now);
      // The normalized text is the key: its first report makes a row with count 1, a third one
      // brings that to 3 and moves last_at.
      await pool.query(
        `INSERT INTO help_misses AS earlier (query, count, last_at) VALUES ($1, 1, $2)
         ON CONFLICT (query) DO UPDATE SET count = earlier.count + 1, last_at = excluded.last_at`,
        [normalizeContent(query), now],
      );
      return {};
    },
  );
};
