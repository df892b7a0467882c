/*
 * Lets a signed-in user read and save her community profile and read and write comments on
 * articles. The user id comes from the request's session side, not from the path or the body, so a
 * handler acts for the caller alone. Schemas check the input first, then a limit per user is
 * counted before anything is written, and the profile and comment modules do the database work.
 */
import {
  addCommentRequest,
  type CommentList,
  commentListQuery,
  saveCommunityProfileRequest,
} from 'domain/api/community';
import { articleParams } from 'domain/api/reading';
import { readLibrary } from '../content/library';
import { ApiError } from '../http/errors';
import { limitRate } from '../http/rateLimit';
import type { Resource } from '../http/resource';
import { addComment, listComments } from './comments';
import { readProfile, saveProfile } from './profiles';

const mostComments = { most: 10, seconds: 3600 };
const mostProfiles = { most: 30, seconds: 3600 };

/** What she says to other users, and as whom. */
export const communityRoutes: Resource = async (server, { pool, clock }) => {
  const { articles } = await readLibrary();
  // Built once, as the library stays the same for as long as the server runs.
  const articleIds = new Set(articles.map(({ id }) => id));

  server.get('/v1/me/community/profile', ({ userId }) => readProfile(pool, userId));

  server.put(
    '/v1/me/community/profile',
    { schema: { body: saveCommunityProfileRequest } },
    async ({ userId, body }) => {
      // The word before the user id keeps this count apart from that of her comments. It comes
      // before the save, so a refused request changes nothing.
      await limitRate(pool, `community-profile ${userId}`, mostProfiles, clock.now());
      await saveProfile(pool, userId, body);
      return body;
    },
  );

  server.get(
    '/v1/me/reading/comments/:id',
    { schema: { params: articleParams, querystring: commentListQuery } },
    ({ userId, params: { id }, query }): Promise<CommentList> =>
      listComments(pool, userId, id, query.before),
  );

  server.post(
    '/v1/me/reading/comments/:id',
    { schema: { params: articleParams, body: addCommentRequest } },
    async ({ userId, params: { id }, body }) => {
      // Checked before the limit, so a wrong article id doesn't use up one of her ten comments.
      if (!articleIds.has(id)) throw new ApiError(404, 'NOT_FOUND');
      await limitRate(pool, `comment ${userId}`, mostComments, clock.now());
      return addComment(pool, userId, id, body, clock.now());
    },
  );
};
