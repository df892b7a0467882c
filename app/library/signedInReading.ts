import type { ReadingEntry } from 'domain/api/content';
import type { HistoryItem, SaveBookmarkRequest, SaveProgressRequest } from 'domain/api/reading';
import { apiSessionUserId, healthRequestFor, signedInRequest } from '@/core/backend/session';

const hers = signedInRequest('AUTH_REQUIRED');

/** Reports that are still on their way: a history read meanwhile would lack them. */
let reports: Promise<unknown> = Promise.resolve();

/** What she saved and read; writes are refused once somebody else has signed in. */
export const signedInReading = {
  owner: apiSessionUserId,

  async bookmarks(): Promise<ReadingEntry[]> {
    const user = await apiSessionUserId();
    return user ? healthRequestFor(user)('/v1/me/reading/bookmarks') : [];
  },

  async setBookmark(id: string, saved: boolean, owner: string): Promise<void> {
    const body: SaveBookmarkRequest = { saved };
    await healthRequestFor(owner)(`/v1/me/reading/bookmarks/${id}`, 'PUT', body);
  },

  async history(): Promise<HistoryItem[]> {
    const user = await apiSessionUserId();
    await reports;
    return user ? healthRequestFor(user)('/v1/me/reading/history') : [];
  },

  /** How far she has read, in whole percent. */
  async progress(id: string, progress: number, owner: string): Promise<void> {
    const body: SaveProgressRequest = { progress };
    const report = healthRequestFor(owner)(`/v1/me/reading/history/${id}`, 'PUT', body);
    // Their results would stay in memory, each with all those before it.
    reports = Promise.allSettled([reports, report]).then(() => {});
    await report;
  },

  async forget(id: string): Promise<void> {
    await hers(`/v1/me/reading/history/${id}`, 'DELETE');
  },
};
