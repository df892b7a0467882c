import type { Queryable, Transaction } from '../db/pool';
import { ApiError } from './errors';

/** Who owes, how much that may be at most, and after how many seconds one of it is paid off. */
export type Debt = {
  key: string;
  most: number;
  seconds: number;
  /** Nobody is told to wait for more seconds than that, where others may pay sooner. */
  longestWait?: number;
};

/**
 * Changes each debt by a count, where there is room for that; tells for how many there was. A debt
 * is kept as the moment at which it will be paid off.
 */
async function change(db: Queryable, debts: (Debt & { count: number })[], now: Date) {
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
      debts.map(({ key }) => key),
      debts.map(({ count, seconds }) => count * seconds),
      debts.map(({ most, seconds }) => most * seconds),
    ],
  });
  return rowCount;
}

/** When all of the debts may have room for one more; undefined when they have. */
async function roomFrom(db: Queryable, debts: Debt[], now: Date): Promise<Date | undefined> {
  const { rows } = await db.query<{ moment: Date | null }>({
    name: 'find-room',
    text: `SELECT max(least(
             paid_at - room * interval '1 second', $1::timestamptz + wait * interval '1 second'
           )) AS moment
           FROM unnest($2::text[], $3::int[], $4::int[]) AS term (key, room, wait)
           JOIN code_debts USING (key)`,
    values: [
      now,
      debts.map(({ key }) => key),
      debts.map(({ most, seconds }) => (most - 1) * seconds),
      debts.map(({ most, seconds, longestWait }) => longestWait ?? most * seconds),
    ],
  });
  const moment = rows[0]?.moment;
  return moment && moment > now ? moment : undefined;
}

/** The first of several terms under which there is room, or a refusal that tells when there will be. */
export async function termsWithRoom<Terms extends Debt[]>(
  db: Queryable,
  choice: Terms[],
  now: Date,
): Promise<Terms> {
  let soonest: Date | undefined;
  for (const terms of choice) {
    const moment = await roomFrom(db, terms, now);
    if (!moment) return terms;
    if (!soonest || moment < soonest) soonest = moment;
  }
  throw new ApiError(429, 'RATE_LIMITED', soonest);
}

/** Adds one to each debt, or refuses when one of them is at its limit; the transaction then ends. */
export async function owe(tx: Transaction, debts: Debt[], now: Date): Promise<void> {
  const changed = await change(
    tx,
    debts.map((debt) => ({ ...debt, count: 1 })),
    now,
  );
  if (changed !== debts.length) await termsWithRoom(tx, [debts], now);
}

/** Pays back as much of each debt as its count says. What goes beyond a debt is no credit. */
export const repay = (db: Queryable, debts: (Debt & { count: number })[], now: Date) =>
  change(
    db,
    debts.map((debt) => ({ ...debt, count: -debt.count })),
    now,
  );
