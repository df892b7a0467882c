import { forgetPushDeviceRequest, savePushDeviceRequest } from 'domain/api/push';
import { limitRate } from '../http/rateLimit';
import type { Resource } from '../http/resource';

const mostDevices = { most: 30, seconds: 3600 };

/** Which phones her messages are pushed to. */
export const pushRoutes: Resource = async (server, { pool, clock }) => {
  server.put(
    '/v1/me/push/devices',
    { schema: { body: savePushDeviceRequest } },
    async ({ userId, sessionId, body: { token, platform } }) => {
      await limitRate(pool, `push ${userId}`, mostDevices, clock.now());
      await pool.query(
        `WITH replaced AS (DELETE FROM push_devices WHERE session_id = $3 AND token <> $1)
         INSERT INTO push_devices (token, platform, user_id, session_id)
         SELECT $1, $2, user_id, id FROM sessions WHERE id = $3
         ON CONFLICT (token) DO UPDATE SET user_id = EXCLUDED.user_id,
           session_id = EXCLUDED.session_id, platform = EXCLUDED.platform`,
        [token, platform, sessionId],
      );
      return {};
    },
  );

  server.delete(
    '/v1/me/push/devices',
    { schema: { body: forgetPushDeviceRequest } },
    async ({ userId, body: { token } }) => {
      await pool.query('DELETE FROM push_devices WHERE token = $1 AND user_id = $2', [
        token,
        userId,
      ]);
      return {};
    },
  );
};
