import type { AddCommentRequest, ArticleCommentRecord, CommentList } from 'domain/api/community';
import type { CommunityProfile } from 'domain/community';
import { signedInRequest } from '@/core/backend/session';

const profilePath = '/v1/me/community/profile';
const profileRequest = signedInRequest('AUTH_NOT_CONNECTED');

const commentsPath = (articleId: string) =>
  `/v1/me/reading/comments/${encodeURIComponent(articleId)}`;
const commentRequest = signedInRequest('AUTH_REQUIRED');

export const communityRepository = {
  getProfile: () => profileRequest<CommunityProfile>(profilePath),
  /** Gives the profile as it is kept. */
  saveProfile: (profile: CommunityProfile) =>
    profileRequest<CommunityProfile>(profilePath, 'PUT', profile),

  /** The newest ones, or the page that another one names as the next. */
  comments: (articleId: string, before?: string) =>
    commentRequest<CommentList>(commentsPath(articleId) + (before ? `?before=${before}` : '')),
  /** Gives the comment as it is kept. */
  addComment: (articleId: string, comment: AddCommentRequest) =>
    commentRequest<ArticleCommentRecord>(commentsPath(articleId), 'POST', comment),
};
