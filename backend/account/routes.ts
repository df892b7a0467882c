/*
 * Registers the endpoints with which a user reads, changes and exports her own account. Handlers
 * that touch an account take `userId` from the request, never from a path or body. Each PUT and
 * POST body is checked against its schema before the handler runs, so the handlers don't check it
 * again.
 */
import {
  completeOnboardingRequest,
  deleteHealthDataRequest,
  type ServerConfiguration,
  saveContextRequest,
  saveOnboardingRequest,
  saveProfileRequest,
  saveSettingsRequest,
} from 'domain/api/account';
import { answerLong } from '../http/longAnswer';
import type { Resource } from '../http/resource';
import { readAccount, saveProfile, saveSettings } from './account';
import { completeOnboarding, deleteHealthData, saveContext, saveOnboarding } from './changes';
import { dataExport } from './dataExport';
import { readRecord, recordReply } from './onboardingRecord';

export const accountRoutes: Resource = async (server, services) => {
  const { pool } = services;

  server.get('/v1/me', ({ userId }) => readAccount(pool, userId));

  // The same for everybody, and answered without the database.
  server.get('/v1/config', async (): Promise<ServerConfiguration> => ({ healthDataMode: 'real' }));

  server.put('/v1/me/profile', { schema: { body: saveProfileRequest } }, ({ userId, body }) =>
    saveProfile(pool, userId, body.expectedRevision, body.displayName),
  );

  server.put('/v1/me/settings', { schema: { body: saveSettingsRequest } }, ({ userId, body }) =>
    saveSettings(pool, userId, body.expectedRevision, body.theme),
  );

  // `recordReply` takes out `contextRevision`, which is kept for the server's own use.
  server.get('/v1/me/onboarding', async ({ userId }) =>
    recordReply(await readRecord(pool, userId)),
  );

  server.put('/v1/me/onboarding', { schema: { body: saveOnboardingRequest } }, (request) =>
    saveOnboarding(services, request.userId, request.body),
  );

  server.post(
    '/v1/me/onboarding/complete',
    { schema: { body: completeOnboardingRequest } },
    ({ userId, body }) => completeOnboarding(services, userId, body.expectedRevision),
  );

  server.put('/v1/me/context', { schema: { body: saveContextRequest } }, ({ userId, body }) =>
    saveContext(services, userId, body),
  );

  // The export is awaited before `answerLong` is called, so a refusal by the rate limit or a
  // failed short read comes while nothing has been answered yet.
  server.get('/v1/me/data-export', async (request, reply) =>
    answerLong(request, reply, await dataExport(services, request.userId)),
  );

  // The handler reads nothing from the body, but the schema still matters: a request that doesn't
  // fit it never reaches the deletion.
  server.post(
    '/v1/me/health-data/delete',
    { schema: { body: deleteHealthDataRequest } },
    async ({ userId }) => {
      // Awaited, so the empty reply is given only after the deletion has succeeded.
      await deleteHealthData(services, userId);
      return {};
    },
  );
};
