/*
 * Stores one opinion per person and article, and reads a person's opinions back. Writing goes
 * through a route that first makes sure the article exists; reading is a plain function that other
 * code calls with its own database handle.
 */
import { helpFeedbackRequest, helpParams } from 'domain/api/support';
import type { Queryable } from '../db/pool';
import { ApiError } from '../http/errors';
import type { Resource } from '../http/resource';
import { readHelpArticles } from './articles';

/** Whether an article helped her; her last word counts. */
export const helpFeedbackRoutes: Resource = async (server, { pool, clock }) => {
  // Read once, when the routes are registered, so the ids stay the same for as long as the server
  // runs.
  const articleIds = new Set((await readHelpArticles()).map(({ id }) => id));

  server.put(
    '/v1/me/help/feedback/:id',
    { schema: { params: helpParams, body: helpFeedbackRequest } },
    async ({ userId, params: { id }, body: { helpful, reason } }) => {
      if (!articleIds.has(id)) throw new ApiError(404, 'NOT_FOUND');
      // A second answer replaces the whole row: after helpful, a not helpful with a reason leaves
      // only the latter, with its reason and time.
      await pool.query(
        `INSERT INTO help_feedback (user_id, article_id, helpful, reason, given_at)
         VALUES ($1, $2, $3, $4, $5)
         ON CONFLICT (user_id, article_id) DO UPDATE
         SET helpful = excluded.helpful, reason = excluded.reason, given_at = excluded.given_at`,
        [userId, id, helpful, reason, clock.now()],
      );
      return {};
    },
  );
};

export async function readFeedback(db: Queryable, userId: string) {
  const { rows } = await db.query<{ id: string; helpful: boolean; reason: string | null }>(
    'SELECT article_id AS id, helpful, reason FROM help_feedback WHERE user_id = $1 ORDER BY given_at DESC',
    [userId],
  );
  return rows;
}
