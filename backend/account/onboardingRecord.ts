/*
 * Reads and writes the onboarding row of an account. A change takes the row with `lockRecord` and
 * hands the whole new record to `storeRecord` within the same transaction. `storeRecord` compares
 * no revisions itself, so a record built from an unlocked read could overwrite a newer one.
 */
import type { OnboardingRecord } from 'domain/api/account';
import type { Queryable, Transaction } from '../db/pool';
import { unauthenticated } from '../http/errors';

/** `contextRevision` is the last one ever given to a context of this account. */
export type StoredRecord = OnboardingRecord & { contextRevision: number };

/**
 * The driver gives a timestamp as a Date; `read` turns it into the ISO string that the rest of the
 * code expects.
 */
type RecordRow = Omit<StoredRecord, 'completedAt'> & { completedAt: Date | null };

/**
 * The aliases must match the fields of `StoredRecord`. A new column belongs here and in
 * `storeRecord`.
 */
const columns = `revision, step, answers, completed_at AS "completedAt",
  saved_experiences AS "savedExperiences", context_revision AS "contextRevision"`;

/**
 * The lock is part of the statement's name because one prepared name can't stand for two texts.
 * `FOR NO KEY UPDATE` still lets other transactions insert rows that refer to this one.
 */
async function read(db: Queryable, userId: string, lock: '' | 'FOR NO KEY UPDATE') {
  const { rows } = await db.query<RecordRow>({
    name: `read-onboarding ${lock}`,
    text: `SELECT ${columns} FROM onboarding_records WHERE user_id = $1 ${lock}`,
    values: [userId],
  });
  const [row] = rows;
  // An account without this row counts as not signed in, not as one with an empty record.
  if (!row) throw unauthenticated();
  return { ...row, completedAt: row.completedAt?.toISOString() ?? null };
}

/** As the app knows it. */
export function recordReply({ contextRevision, ...record }: StoredRecord): OnboardingRecord {
  return record;
}

export const readRecord = (db: Queryable, userId: string): Promise<StoredRecord> =>
  read(db, userId, '');

/** Changes of one account take turns on this row. */
export const lockRecord = (tx: Transaction, userId: string): Promise<StoredRecord> =>
  read(tx, userId, 'FOR NO KEY UPDATE');

export async function storeRecord(
  tx: Transaction,
  userId: string,
  record: StoredRecord,
): Promise<void> {
  await tx.query(
    `UPDATE onboarding_records SET revision = $2, step = $3, answers = $4, completed_at = $5,
       saved_experiences = $6, context_revision = $7 WHERE user_id = $1`,
    [
      userId,
      record.revision,
      record.step,
      record.answers,
      record.completedAt,
      record.savedExperiences,
      record.contextRevision,
    ],
  );
}
