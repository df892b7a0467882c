import { dropPast } from '../db/dropPast';
import type { Queryable } from '../db/pool';

const MOST = 10;
const DAYS = 30;

/** What was lately searched for in the help and not found, the most wanted first. */
export async function listMisses(db: Queryable, now: Date) {
  const { rows } = await db.query<{ query: string; count: number }>(
    `SELECT query, count FROM help_misses WHERE last_at > $1
     ORDER BY count DESC, last_at DESC LIMIT ${MOST}`,
    [daysBefore(now)],
  );
  return rows;
}

/** Anybody may leave any words there, and the old ones are never shown again. */
export const dropOldMisses = (db: Queryable, now: Date) =>
  dropPast(db, 'help_misses', 'last_at', daysBefore(now));

/** The articles that lately did not help, those that failed most readers first. */
export async function listUnhelpful(db: Queryable, now: Date) {
  const { rows } = await db.query<{ id: string; failed: number; all: number; reasons: string[] }>(
    `SELECT article_id AS id, count(*) FILTER (WHERE NOT helpful) AS failed, count(*) AS all,
       coalesce(array_agg(DISTINCT reason) FILTER (WHERE reason IS NOT NULL), '{}') AS reasons
     FROM help_feedback WHERE given_at > $1
     GROUP BY article_id HAVING NOT bool_and(helpful) ORDER BY failed DESC, id LIMIT ${MOST}`,
    [daysBefore(now)],
  );
  return rows;
}

const daysBefore = (now: Date) => new Date(now.getTime() - DAYS * 86_400_000);
