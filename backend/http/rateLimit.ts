import type { Queryable } from '../db/pool';
import { ApiError } from './errors';

type RateLimit = { most: number; seconds: number };

/**
 * Fixed-window limit: counts one more request under the key, and refuses it once there were `most`
 * in the window of so many seconds that began with the first.
 */
export async function limitRate(
  db: Queryable,
  key: string,
  { most, seconds }: RateLimit,
  now: Date,
): Promise<void> {
  const { rows } = await db.query<{ count: number; ends_at: Date }>(
    `INSERT INTO turns AS held (key, count, ends_at) VALUES ($1, 1, $2)
     ON CONFLICT (key) DO UPDATE SET
       count = CASE WHEN held.ends_at <= $3 THEN 1 ELSE held.count + 1 END,
       ends_at = CASE WHEN held.ends_at <= $3 THEN excluded.ends_at ELSE held.ends_at END
     RETURNING count, ends_at`,
    [key, new Date(now.getTime() + seconds * 1000), now],
  );
  const [turn] = rows;
  if (turn && turn.count > most) throw new ApiError(429, 'RATE_LIMITED', turn.ends_at);
}
