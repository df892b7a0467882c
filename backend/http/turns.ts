import type { Queryable } from '../db/pool';
import { ApiError } from './errors';

type TurnLimit = { most: number; seconds: number };

/** Counts one more turn under the key and refuses it when the span of time has had its share. */
export async function takeTurn(
  db: Queryable,
  key: string,
  { most, seconds }: TurnLimit,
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

/** Refuses already when the next turn would be refused; takes none itself. */
export async function checkTurns(
  db: Queryable,
  key: string,
  { most }: TurnLimit,
  now: Date,
): Promise<void> {
  const { rows } = await db.query<{ ends_at: Date }>(
    'SELECT ends_at FROM turns WHERE key = $1 AND count >= $2 AND ends_at > $3',
    [key, most, now],
  );
  if (rows[0]) throw new ApiError(429, 'RATE_LIMITED', rows[0].ends_at);
}

/** Gives back turns that turned out not to count. */
export const returnTurns = (db: Queryable, key: string, number: number) =>
  db.query('UPDATE turns SET count = greatest(count - $2, 0) WHERE key = $1', [key, number]);

/** Starts the count anew; gives how many turns were taken. */
export async function forgetTurns(db: Queryable, key: string): Promise<number> {
  const { rows } = await db.query<{ count: number }>(
    'DELETE FROM turns WHERE key = $1 RETURNING count',
    [key],
  );
  return rows[0]?.count ?? 0;
}
