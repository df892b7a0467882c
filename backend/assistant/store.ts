/*
 * Keeps each person's record and threads in two tables, with memories, summaries and threads
 * sealed by the cipher and the settings as plain JSON. Each sealed value is bound to the user and
 * a name, and opens with the same pair it was sealed with. To change a record, call `lockRecord`
 * first and `storeRecord` later in the same transaction: the first makes sure that there is a row
 * and holds it, the second relies on both. Threads left idle too long are hidden by the reads here
 * until `dropIdleThreads` deletes them.
 */
import type { AssistantInbox, AssistantThread, AssistantThreadSummary } from 'domain/api/assistant';
import { assistantLimits } from 'domain/assistant';
import { dropPast } from '../db/dropPast';
import type { Queryable, Transaction } from '../db/pool';
import type { Parts } from '../http/longAnswer';
import type { Cipher } from './cipher';
import { type AssistantRecord, newRecord } from './record';
import { summaryOf } from './thread';

/**
 * In milliseconds, as `getTime()` counts. If `idleDays` were 30, this would be 2,592,000,000.
 */
const idleTime = assistantLimits.idleDays * 24 * 3600 * 1000;

/** What was last changed before has had its time, also while it is not deleted yet. */
const idleSince = (now: Date) => new Date(now.getTime() - idleTime);

/** Pinned ones first, then by their last change. */
export async function readInbox(
  db: Queryable,
  cipher: Cipher,
  userId: string,
  now: Date,
): Promise<AssistantInbox> {
  // Summaries are stored apart from the threads, so a list can be shown without opening whole
  // conversations.
  const { rows } = await db.query<{ id: string; summary: Buffer }>({
    name: 'read-assistant-summaries',
    text: `SELECT id, summary FROM assistant_threads
           WHERE user_id = $1 AND updated_at >= $2 ORDER BY updated_at DESC`,
    values: [userId, idleSince(now)],
  });
  const threads = rows.map(({ id, summary }) =>
    cipher.open<AssistantThreadSummary>(userId, `summary ${id}`, summary),
  );
  // The sort compares nothing but `pinned`. As it is stable, threads that are equal in this keep
  // the order of the query, the latest change first.
  return {
    ...(await readRecord(db, cipher, userId)),
    capabilities: { storage: 'account', journeyVersion: 1 },
    threads: threads.sort((one, other) => Number(other.pinned) - Number(one.pinned)),
  };
}

/**
 * With the lock, the row is held until the transaction ends, and another caller asking for the
 * lock waits. Reads without it go on meanwhile.
 */
export async function readRecord(
  db: Queryable,
  cipher: Cipher,
  userId: string,
  lock: '' | 'FOR NO KEY UPDATE' = '',
): Promise<AssistantRecord> {
  // The lock is part of the statement's name because a prepared statement's name stands for one
  // text on a connection.
  const { rows } = await db.query<{
    revision: number;
    settings: AssistantRecord['settings'];
    memories: Buffer | null;
  }>({
    name: `read-assistant ${lock}`,
    text: `SELECT revision, settings, memories FROM assistant_records WHERE user_id = $1 ${lock}`,
    values: [userId],
  });
  const [row] = rows;
  // A missing row reads as revision 0 without consent; reading doesn't create it.
  if (!row) return newRecord;
  // `rowOf` writes an empty list as NULL, which turns back into `[]` here without the cipher.
  return { ...row, memories: row.memories ? cipher.open(userId, 'memories', row.memories) : [] };
}

/** Changes of one person's record and threads take turns here. */
export async function lockRecord(
  tx: Transaction,
  cipher: Cipher,
  userId: string,
): Promise<AssistantRecord> {
  // A row that doesn't exist can't be locked: two first changes at once would both start from
  // `newRecord`. Where there is a row already, the insert leaves it alone.
  await tx.query(
    `INSERT INTO assistant_records (user_id, revision, settings, memories)
     VALUES ($1, $2, $3, $4) ON CONFLICT DO NOTHING`,
    rowOf(cipher, userId, newRecord),
  );
  return readRecord(tx, cipher, userId, 'FOR NO KEY UPDATE');
}

/** Every change gives the record its next revision. */
export async function storeRecord(
  tx: Transaction,
  cipher: Cipher,
  userId: string,
  record: AssistantRecord,
): Promise<void> {
  // The next revision is counted from the record passed in, not from the column: read at 4, it is
  // stored as 5. Without the lock, two changes that both read 4 would both write 5, and the later
  // would undo the other.
  await tx.query(
    `UPDATE assistant_records SET revision = $2 + 1, settings = $3, memories = $4
     WHERE user_id = $1`,
    rowOf(cipher, userId, record),
  );
}

/**
 * The order matches $1 to $4 in both the insert and the update, so a change here concerns both.
 */
const rowOf = (
  cipher: Cipher,
  userId: string,
  { revision, settings, memories }: AssistantRecord,
) => [
  userId,
  revision,
  JSON.stringify(settings),
  memories.length > 0 ? cipher.seal(userId, 'memories', memories) : null,
];

/**
 * Someone else's thread, an idle one and an unknown id all give `undefined`.
 */
export async function findThread(
  db: Queryable,
  cipher: Cipher,
  userId: string,
  id: string,
  now: Date,
): Promise<AssistantThread | undefined> {
  const { rows } = await db.query<{ thread: Buffer }>({
    name: 'read-assistant-thread',
    text: 'SELECT thread FROM assistant_threads WHERE user_id = $1 AND id = $2 AND updated_at >= $3',
    values: [userId, id, idleSince(now)],
  });
  return rows[0] && cipher.open(userId, `thread ${id}`, rows[0].thread);
}

/** All of them whole, what changed last first. */
export async function* readThreads(
  db: Queryable,
  cipher: Cipher,
  userId: string,
  now: Date,
): Parts<AssistantThread> {
  const { rows } = await db.query<{ id: string }>(
    'SELECT id FROM assistant_threads WHERE user_id = $1 ORDER BY updated_at DESC',
    [userId],
  );
  // Threads are fetched and opened one at a time, so they needn't all be in memory together. One
  // that is idle, or deleted since the ids were read, is skipped.
  for (const { id } of rows) {
    const thread = await findThread(db, cipher, userId, id, now);
    if (thread) yield [thread];
  }
}

export async function storeThread(
  tx: Transaction,
  cipher: Cipher,
  userId: string,
  thread: AssistantThread,
): Promise<void> {
  // Summary and thread are sealed from the same object and written in one statement, so the list
  // can't fall behind the conversation.
  await tx.query(
    `INSERT INTO assistant_threads (user_id, id, updated_at, summary, thread)
     VALUES ($1, $2, $3, $4, $5)
     ON CONFLICT (user_id, id) DO UPDATE SET
       updated_at = excluded.updated_at, summary = excluded.summary, thread = excluded.thread`,
    [
      userId,
      thread.id,
      thread.updatedAt,
      cipher.seal(userId, `summary ${thread.id}`, summaryOf(thread)),
      cipher.seal(userId, `thread ${thread.id}`, thread),
    ],
  );
}

/**
 * Archived threads count too; idle ones don't, even before they are deleted.
 */
export async function countThreads(db: Queryable, userId: string, now: Date): Promise<number> {
  const { rows } = await db.query<{ count: number }>(
    'SELECT count(*) FROM assistant_threads WHERE user_id = $1 AND updated_at >= $2',
    [userId, idleSince(now)],
  );
  return rows[0]?.count ?? 0;
}

export const dropThread = (tx: Transaction, userId: string, id: string) =>
  tx.query('DELETE FROM assistant_threads WHERE user_id = $1 AND id = $2', [userId, id]);

export const dropThreads = (tx: Transaction, userId: string) =>
  tx.query('DELETE FROM assistant_threads WHERE user_id = $1', [userId]);

/** What she said goes with her health data; what she agreed to stays. */
export async function forgetConversations(tx: Transaction, userId: string): Promise<void> {
  // Counted from the column, since no record was read here. A command that expects the earlier
  // revision then conflicts instead of bringing memories back.
  await tx.query(
    `UPDATE assistant_records SET revision = revision + 1, memories = NULL WHERE user_id = $1`,
    [userId],
  );
  await dropThreads(tx, userId);
}

/** Everybody's, since whoever never comes back was promised it too. */
export const dropIdleThreads = (db: Queryable, now: Date) =>
  dropPast(db, 'assistant_threads', 'updated_at', idleSince(now));
