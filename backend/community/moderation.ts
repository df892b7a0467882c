import type { ArticleCommentRecord } from 'domain/api/community';
import type { Queryable } from '../db/pool';

type Waiting = { id: string; articleId: string; name: string | null; body: string };

/** What nobody has read yet: new comments, and new names under comments that are shown. */
export async function listWaiting(db: Queryable): Promise<Waiting[]> {
  const { rows } = await db.query<Waiting>(
    `SELECT id, article_id AS "articleId", name, body
     FROM article_comments LEFT JOIN community_profiles USING (user_id)
     WHERE status = 'pending' OR (status = 'approved' AND name IS DISTINCT FROM read_name)
     ORDER BY created_at`,
  );
  return rows;
}

/** Shows a comment and the name under it to everybody, or to nobody but its author. */
export async function judgeComment(
  db: Queryable,
  id: string,
  status: Exclude<ArticleCommentRecord['status'], 'pending'>,
): Promise<boolean> {
  const { rowCount } = await db.query(
    `UPDATE article_comments AS comment SET status = $2,
       read_name = (SELECT name FROM community_profiles WHERE user_id = comment.user_id)
     WHERE id = $1`,
    [id, status],
  );
  return rowCount === 1;
}
