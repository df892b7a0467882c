import type { Queryable } from './pool';

const AT_ONCE = 5000;

/**
 * Deletes rows that have had their time. Those that somebody is just changing stay until the next
 * time: two who each wait for rows of the other would never end.
 */
export async function dropPast(
  db: Queryable,
  table: string,
  column: string,
  moment: Date,
): Promise<void> {
  let dropped: number | null;
  do {
    const past = `SELECT ctid FROM ${table} WHERE ${column} < $1 LIMIT ${AT_ONCE} FOR UPDATE SKIP LOCKED`;
    ({ rowCount: dropped } = await db.query(
      `DELETE FROM ${table} WHERE ctid = ANY (ARRAY(${past}))`,
      [moment],
    ));
  } while (dropped === AT_ONCE);
}
