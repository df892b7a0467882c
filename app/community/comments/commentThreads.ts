import type { ArticleCommentRecord } from 'domain/api/community';
import { defaultCommunityProfile } from 'domain/community';

export type CommentThread = { top: ArticleCommentRecord; replies: ArticleCommentRecord[] };

const inOrder = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** Oldest first. A reply whose thread is not there has nowhere to stand. */
export function commentThreads(comments: ArticleCommentRecord[]): CommentThread[] {
  const sorted = [...comments].sort(
    (a, b) => inOrder(a.createdAt, b.createdAt) || inOrder(a.id, b.id),
  );
  return sorted
    .filter(({ parentId }) => !parentId)
    .map((top) => ({ top, replies: sorted.filter(({ parentId }) => parentId === top.id) }));
}

/** The list with this comment in it, in place of any older state of the same one. */
export const upsertComment = (comments: ArticleCommentRecord[], comment: ArticleCommentRecord) => [
  ...comments.filter(({ id }) => id !== comment.id),
  comment,
];

/** Whom to show as the writer. */
export const commentAuthor = ({ author, authorName }: ArticleCommentRecord) =>
  author ?? { ...defaultCommunityProfile, name: authorName ?? defaultCommunityProfile.name };
