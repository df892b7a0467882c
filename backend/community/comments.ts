import type { AddCommentRequest, ArticleCommentRecord } from 'domain/api/community';
import { defaultCommunityProfile } from 'domain/community';
import type { Queryable } from '../db/pool';
import { ApiError } from '../http/errors';

type Row = Omit<ArticleCommentRecord, 'author' | 'replyToName'> & {
  name: string | null;
  glyph: string | null;
  color: number | null;
};

/** What a reader sees under an article: whatever is approved, and her own comments in any state. */
export async function listComments(
  db: Queryable,
  userId: string,
  articleId: string,
): Promise<ArticleCommentRecord[]> {
  const { rows } = await db.query<Row>(
    `SELECT id, body, created_at AS "createdAt", status,
       parent_id AS "parentId", reply_to_id AS "replyToId",
       CASE WHEN user_id = $2 OR name = read_name THEN name END AS name, glyph, color
     FROM article_comments LEFT JOIN community_profiles USING (user_id)
     WHERE article_id = $1 AND (status = 'approved' OR user_id = $2)
     ORDER BY created_at, id`,
    [articleId, userId],
  );
  const shown = new Map(rows.map((row) => [row.id, row]));
  return rows
    .filter(({ parentId }) => !parentId || shown.has(parentId))
    .map(({ name, glyph, color, ...comment }) => ({
      ...comment,
      replyToName: shown.get(comment.replyToId ?? '')?.name,
      author: {
        name: name ?? defaultCommunityProfile.name,
        glyph: glyph ?? defaultCommunityProfile.glyph,
        color: color ?? defaultCommunityProfile.color,
      },
    }));
}

export async function addComment(
  db: Queryable,
  userId: string,
  articleId: string,
  { body, replyToId }: AddCommentRequest,
  now: Date,
): Promise<ArticleCommentRecord> {
  const find = async (id: string) => {
    const comment = (await listComments(db, userId, articleId)).find((other) => other.id === id);
    if (!comment) throw new ApiError(404, 'COMMENT_NOT_FOUND');
    return comment;
  };
  const answered = replyToId ? await find(replyToId) : undefined;
  if (answered && answered.status !== 'approved') throw new ApiError(404, 'COMMENT_NOT_FOUND');
  const { rows } = await db.query<{ id: string }>(
    `INSERT INTO article_comments
       (article_id, user_id, body, status, parent_id, reply_to_id, created_at)
     VALUES ($1, $2, $3, 'pending', $4, $5, $6)
     ON CONFLICT (user_id, article_id, reply_to_id, md5(body)) DO UPDATE SET body = excluded.body
     RETURNING id`,
    [articleId, userId, body, answered?.parentId ?? answered?.id, replyToId, now],
  );
  return find(rows[0]?.id ?? '');
}

/** What she wrote herself, newest first, each with the id of its article. */
export async function readOwnComments(db: Queryable, userId: string) {
  const { rows } = await db.query<{ id: string; body: string; status: string; createdAt: Date }>(
    `SELECT article_id AS id, body, status, created_at AS "createdAt" FROM article_comments
     WHERE user_id = $1 ORDER BY created_at DESC`,
    [userId],
  );
  return rows;
}
