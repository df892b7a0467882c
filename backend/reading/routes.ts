import { articleParams, saveBookmarkRequest, saveProgressRequest } from 'domain/api/reading';
import { readLibrary } from '../content/library';
import { ApiError } from '../http/errors';
import type { Resource } from '../http/resource';
import {
  addBookmark,
  forgetReading,
  readBookmarks,
  readHistory,
  removeBookmark,
  saveProgress,
} from './store';

/** What she saved and read of the library. Articles that were taken out of it are left out. */
export const readingRoutes: Resource = async (server, { pool, clock }) => {
  const { articles } = await readLibrary();
  const entries = new Map(articles.map(({ body, ...entry }) => [entry.id, entry]));
  const mustExist = (id: string) => {
    if (!entries.has(id)) throw new ApiError(404, 'NOT_FOUND');
  };

  server.get('/v1/me/reading/bookmarks', async ({ userId }) => {
    const bookmarks = await readBookmarks(pool, userId);
    return bookmarks.flatMap(({ id }) => entries.get(id) ?? []);
  });

  server.put(
    '/v1/me/reading/bookmarks/:id',
    { schema: { params: articleParams, body: saveBookmarkRequest } },
    async ({ userId, params: { id }, body: { saved } }) => {
      if (saved) {
        mustExist(id);
        await addBookmark(pool, userId, id, clock.now());
      } else await removeBookmark(pool, userId, id);
      return {};
    },
  );

  server.get('/v1/me/reading/history', async ({ userId }) => {
    const history = await readHistory(pool, userId);
    return history.flatMap(({ id, ...reading }) => {
      const entry = entries.get(id);
      return entry ? { ...entry, ...reading } : [];
    });
  });

  server.put(
    '/v1/me/reading/history/:id',
    { schema: { params: articleParams, body: saveProgressRequest } },
    async ({ userId, params: { id }, body: { progress } }) => {
      mustExist(id);
      await saveProgress(pool, userId, { id, progress, lastReadAt: clock.now() });
      return {};
    },
  );

  server.delete(
    '/v1/me/reading/history/:id',
    { schema: { params: articleParams } },
    async ({ userId, params: { id } }) => {
      await forgetReading(pool, userId, id);
      return {};
    },
  );
};
