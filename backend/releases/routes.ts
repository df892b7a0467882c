import { type AppReleaseSnapshot, appReleaseQuery } from 'domain/api/releases';
import { releaseStatus } from 'domain/releases';
import type { Resource, Services } from '../http/resource';
import type { Releases } from './releases';

export const releaseRoutes: Resource<Services & { latestRelease: Releases }> = async (
  server,
  { clock, latestRelease },
) => {
  server.get(
    '/v1/app-release',
    { schema: { querystring: appReleaseQuery } },
    async ({ query }): Promise<AppReleaseSnapshot> => {
      const release = await latestRelease(query.channel);
      const now = clock.now();
      return {
        checkedAt: now.toISOString(),
        status: releaseStatus(release, query, now.getTime()),
        release,
      };
    },
  );
};
