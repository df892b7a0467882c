import type { Queryable, Transaction } from '../db/pool';
import { ApiError } from './errors';

/**
 * A rate limit by the generic cell rate algorithm (GCRA): so many at once (`burst`), and then one
 * more after every `refillSeconds`.
 */
export type GcraLimit = {
  key: string;
  burst: number;
  refillSeconds: number;
  /** Nobody is told to wait for more seconds than that, where others may be given back sooner. */
  longestWait?: number;
};
type Change = GcraLimit & { count: number };

/**
 * Uses up so much of each limit, or gives it back, where there is room for that; tells for how many
 * there was. All that is kept of a limit is the moment at which it will be full again.
 */
async function change(db: Queryable, changes: Change[], now: Date) {
  const terms = 'unnest($2::text[], $3::int[], $4::int[]) AS term (key, longer, furthest)';
  const { rowCount } = await db.query({
    name: 'change-debts',
    // In the same order for everybody, so that nobody waits in a circle.
    text: `INSERT INTO code_debts AS held (key, paid_at)
           SELECT key, $1::timestamptz + longer * interval '1 second' FROM ${terms} ORDER BY key
           ON CONFLICT (key) DO UPDATE
           SET paid_at = greatest(held.paid_at, $1) + (excluded.paid_at - $1)
           WHERE excluded.paid_at < $1 OR held.paid_at + (excluded.paid_at - $1) <= $1 + (
             SELECT furthest * interval '1 second' FROM ${terms} WHERE term.key = held.key
           )`,
    values: [
      now,
      changes.map(({ key }) => key),
      changes.map(({ count, refillSeconds }) => count * refillSeconds),
      changes.map(({ burst, refillSeconds }) => burst * refillSeconds),
    ],
  });
  return rowCount;
}

/** When all of the limits may have room for one more; undefined when they have. */
async function roomFrom(db: Queryable, limits: GcraLimit[], now: Date): Promise<Date | undefined> {
  const { rows } = await db.query<{ moment: Date | null }>({
    name: 'find-room',
    text: `SELECT max(least(
             paid_at - room * interval '1 second', $1::timestamptz + wait * interval '1 second'
           )) AS moment
           FROM unnest($2::text[], $3::int[], $4::int[]) AS term (key, room, wait)
           JOIN code_debts USING (key)`,
    values: [
      now,
      limits.map(({ key }) => key),
      limits.map(({ burst, refillSeconds }) => (burst - 1) * refillSeconds),
      limits.map(({ burst, refillSeconds, longestWait }) => longestWait ?? burst * refillSeconds),
    ],
  });
  const moment = rows[0]?.moment;
  return moment && moment > now ? moment : undefined;
}

/** The first of several sets of limits that has room, or a refusal that tells when one will. */
export async function limitsWithRoom(
  db: Queryable,
  choice: GcraLimit[][],
  now: Date,
): Promise<GcraLimit[]> {
  let soonest: Date | undefined;
  for (const limits of choice) {
    const moment = await roomFrom(db, limits, now);
    if (!moment) return limits;
    if (!soonest || moment < soonest) soonest = moment;
  }
  throw new ApiError(429, 'RATE_LIMITED', soonest);
}

/** Uses up one of each limit, or refuses when one of them has no room; the transaction then ends. */
export async function useUp(tx: Transaction, limits: GcraLimit[], now: Date): Promise<void> {
  const changed = await change(
    tx,
    limits.map((limit) => ({ ...limit, count: 1 })),
    now,
  );
  if (changed !== limits.length) await limitsWithRoom(tx, [limits], now);
}

/** Gives back as much of each limit as its count says, but never more than was used. */
export const giveBack = (db: Queryable, changes: Change[], now: Date) =>
  change(
    db,
    changes.map((limit) => ({ ...limit, count: -limit.count })),
    now,
  );
