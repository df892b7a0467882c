import type { Queryable } from '../db/pool';

type Bookmark = { id: string; savedAt: Date };
type Reading = { id: string; progress: number; lastReadAt: Date };

/** Newest first. */
export async function readBookmarks(db: Queryable, userId: string): Promise<Bookmark[]> {
  const { rows } = await db.query<Bookmark>({
    name: 'read-bookmarks',
    text: `SELECT article_id AS id, saved_at AS "savedAt" FROM bookmarks
           WHERE user_id = $1 ORDER BY saved_at DESC, article_id`,
    values: [userId],
  });
  return rows;
}

export async function addBookmark(db: Queryable, userId: string, id: string, now: Date) {
  await db.query(
    `INSERT INTO bookmarks (user_id, article_id, saved_at) VALUES ($1, $2, $3)
     ON CONFLICT DO NOTHING`,
    [userId, id, now],
  );
}

export async function removeBookmark(db: Queryable, userId: string, id: string) {
  await db.query('DELETE FROM bookmarks WHERE user_id = $1 AND article_id = $2', [userId, id]);
}

/** What she read last comes first. */
export async function readHistory(db: Queryable, userId: string): Promise<Reading[]> {
  const { rows } = await db.query<Reading>({
    name: 'read-reading-history',
    text: `SELECT article_id AS id, progress, last_read_at AS "lastReadAt" FROM reading_history
           WHERE user_id = $1 ORDER BY last_read_at DESC, article_id`,
    values: [userId],
  });
  return rows;
}

/** Whoever opens an article again starts at its top, but has still read it as far as before. */
export async function saveProgress(
  db: Queryable,
  userId: string,
  { id, progress, lastReadAt }: Reading,
) {
  await db.query({
    name: 'save-reading-progress',
    text: `INSERT INTO reading_history AS earlier (user_id, article_id, progress, last_read_at)
           VALUES ($1, $2, $3, $4)
           ON CONFLICT (user_id, article_id) DO UPDATE
           SET progress = greatest(earlier.progress, excluded.progress),
               last_read_at = greatest(earlier.last_read_at, excluded.last_read_at)`,
    values: [userId, id, progress, lastReadAt],
  });
}

export async function forgetReading(db: Queryable, userId: string, id: string) {
  await db.query('DELETE FROM reading_history WHERE user_id = $1 AND article_id = $2', [
    userId,
    id,
  ]);
}
