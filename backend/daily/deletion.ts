import type { Transaction } from '../db/pool';
import { lockDays } from './store';

/** Nothing is left but how far revisions had gone on. */
export async function deleteDailyEntries(tx: Transaction, userId: string): Promise<void> {
  await lockDays(tx, userId);
  await tx.query(
    `WITH deleted AS (
       DELETE FROM daily_entries WHERE user_id = $1 RETURNING revision
     )
     INSERT INTO daily_deletions AS earlier (user_id, last_revision)
     SELECT $1, max(revision) FROM deleted HAVING count(*) > 0
     ON CONFLICT (user_id) DO UPDATE
     SET last_revision = greatest(earlier.last_revision, excluded.last_revision)`,
    [userId],
  );
}
