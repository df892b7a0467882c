import { mayContact } from 'domain/address';
import type { AppReleaseQuery, AppReleaseSnapshot } from 'domain/api/releases';
import { releaseStatus, releaseValidation } from 'domain/releases';
import { withTimeLimit } from '@/core/backend/timeLimit';

/** The launch waits for this answer, so it is not waited for long. */
const TIME_LIMIT = 8000;

/** Asks, without saying who she is, whether there is a newer build for this install. */
export const createAppReleaseRepository = (baseAddress: string, send: typeof fetch = fetch) => ({
  async check(query: AppReleaseQuery): Promise<AppReleaseSnapshot> {
    if (!mayContact(baseAddress)) throw new Error('UPDATE_NOT_CONNECTED');
    const { platform, channel, cohort, build } = query;
    const parameters = new URLSearchParams({ platform, channel, cohort: String(cohort) });
    if (build !== null) parameters.set('build', String(build));
    const reply = await withTimeLimit(TIME_LIMIT, async (signal) => {
      const response = await send(`${baseAddress}/v1/app-release?${parameters}`, {
        headers: { accept: 'application/json' },
        signal,
      });
      return response.ok ? response.json() : undefined;
    }).catch((cause) => {
      throw new Error('NETWORK_ERROR', { cause });
    });
    if (!reply) throw new Error('UPDATE_CHECK_FAILED');
    if (!isCredible(reply, query)) throw new Error('INVALID_UPDATE');
    return reply;
  },
});

/** A verdict counts only when the same facts lead the app to it, too. */
function isCredible(reply: AppReleaseSnapshot | null, query: AppReleaseQuery): boolean {
  const decided = Date.parse(reply?.checkedAt ?? '');
  if (!reply || Number.isNaN(decided)) return false;
  const { release, status } = reply;
  if (release) {
    const own = release.channel === query.channel && typeof release.id === 'string';
    if (!own || releaseValidation(release).length > 0) return false;
  }
  return releaseStatus(release, query, decided) === status;
}
