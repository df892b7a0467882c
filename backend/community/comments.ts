import type { AddCommentRequest, ArticleCommentRecord, CommentList } from 'domain/api/community';
import { defaultCommunityProfile } from 'domain/community';
import type { Queryable } from '../db/pool';
import { ApiError } from '../http/errors';
import type { Parts } from '../http/longAnswer';

type Row = Omit<ArticleCommentRecord, 'author'> & {
  name: string | null;
  glyph: string | null;
  color: number | null;
};

const PAGE_SIZE = 100;

/**
 * What the reader $1 sees under the article $2: whatever is approved, and her own comments in any
 * state. An answer is seen as long as the comment that opened its thread.
 */
const shown = `
  FROM article_comments AS comment LEFT JOIN article_comments AS top ON top.id = comment.parent_id
  WHERE comment.article_id = $2 AND (comment.status = 'approved' OR comment.user_id = $1)
    AND (comment.parent_id IS NULL OR top.status = 'approved' OR top.user_id = $1)`;

/** The newest comments, or those before one of them, and the threads that they stand in. */
export async function listComments(
  db: Queryable,
  userId: string,
  articleId: string,
  before?: string,
): Promise<CommentList> {
  const { rows } = await db.query<{ id: string; parent_id: string | null }>(
    `SELECT comment.id, comment.parent_id ${shown}
       AND ($3::uuid IS NULL OR (comment.created_at, comment.id) <
         (SELECT created_at, id FROM article_comments WHERE id = $3))
     ORDER BY comment.created_at DESC, comment.id DESC LIMIT $4`,
    [userId, articleId, before, PAGE_SIZE + 1],
  );
  const page = rows.slice(0, PAGE_SIZE);
  const ids = page.flatMap(({ id, parent_id: top }) => (top ? [id, top] : [id]));
  return {
    comments: await readComments(db, userId, articleId, ids),
    nextBefore: (rows.length > PAGE_SIZE && page.at(-1)?.id) || null,
  };
}

/** Oldest first. */
async function readComments(
  db: Queryable,
  userId: string,
  articleId: string,
  ids: string[],
): Promise<ArticleCommentRecord[]> {
  const { rows } = await db.query<Row>(
    `SELECT seen.id, body, created_at AS "createdAt", status,
       parent_id AS "parentId", reply_to_id AS "replyToId", glyph, color,
       CASE WHEN user_id = $1 OR name = read_name THEN name END AS name,
       (SELECT name FROM article_comments AS answered JOIN community_profiles USING (user_id)
        WHERE answered.id = seen.reply_to_id
          AND (user_id = $1 OR (answered.status = 'approved' AND name = read_name))
       ) AS "replyToName"
     FROM (SELECT comment.* ${shown} AND comment.id = ANY ($3)) AS seen
     LEFT JOIN community_profiles USING (user_id)
     ORDER BY created_at, seen.id`,
    [userId, articleId, ids],
  );
  return rows.map(({ name, glyph, color, ...comment }) => ({
    ...comment,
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
    const [comment] = await readComments(db, userId, articleId, [id]);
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
  return find(rows[0]?.id as string);
}

type OwnComment = { id: string; body: string; status: string; createdAt: Date };

/** What she wrote herself, newest first, each with the id of its article. */
export async function* readOwnComments(db: Queryable, userId: string): Parts<OwnComment> {
  const { rows: all } = await db.query<{ id: string }>(
    'SELECT id FROM article_comments WHERE user_id = $1 ORDER BY created_at DESC',
    [userId],
  );
  for (let start = 0; start < all.length; start += PAGE_SIZE) {
    const { rows } = await db.query<OwnComment>(
      `SELECT article_id AS id, body, status, created_at AS "createdAt" FROM article_comments
       WHERE id = ANY ($1) ORDER BY created_at DESC`,
      [all.slice(start, start + PAGE_SIZE).map(({ id }) => id)],
    );
    yield rows;
  }
}
