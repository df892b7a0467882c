import { parseBuild, type ReleaseChannel } from 'domain/releaseChannels';
import { releaseStatus } from 'domain/releases';
import type { FastifyRequest } from 'fastify';
import type { Clock } from '../clock';
import { ApiError } from '../http/errors';
import type { Releases } from './releases';

/**
 * Refuses writes of a build that has to be updated. Reading stays open to it, and so do signing in
 * and out: the app needs both to come as far as its update screen. Taking away does, too: whoever
 * signs out takes her phone off the list for messages.
 */
export const refuseOutdated =
  (latestRelease: Releases, clock: Clock) =>
  async ({ method, headers }: FastifyRequest) => {
    if (method === 'GET' || method === 'DELETE') return;
    const build = parseBuild(headers['x-kelva-build']);
    if (build === null) return;
    const channel = headers['x-kelva-distribution'] as ReleaseChannel;
    const query = { platform: String(headers['x-kelva-platform']), channel, build, cohort: 0 };
    const status = releaseStatus(await latestRelease(channel), query, clock.now().getTime());
    if (status === 'required') throw new ApiError(426, 'APP_UPDATE_REQUIRED');
  };
