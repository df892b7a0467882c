import type {
  DailyEntry,
  DailyEntryReply,
  SaveDailyReply,
  SaveDailyRequest,
} from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { type Pool, type Queryable, type Transaction, transaction } from '../db/pool';
import { ApiError, conflict } from '../http/errors';
import { isLong, isTooLong } from './lengths';

type EntryRow = {
  date: DateKey;
  revision: number;
  entry: Omit<DailyEntry, 'date' | 'revision'>;
};
type GivenEntry = SaveDailyRequest['entries'][number];
type SavedDays = SaveDailyReply['items'];

/** A year: screens read every page. It ends sooner when she wrote much, so that none is too heavy. */
const PAGE_SIZE = 366;
const PAGE_BYTES = 1_000_000;
/** Many years of the longest notes. Whoever goes on would fill everybody's disk. */
const MOST_BYTES = 100_000_000;

const asEntry = ({ date, revision, entry }: EntryRow): DailyEntry => ({ date, ...entry, revision });

export async function readEntry(
  db: Queryable,
  userId: string,
  date: DateKey,
): Promise<DailyEntryReply> {
  const [row] = await readDays(db, userId, [date]);
  return row ? { revision: row.revision, entry: asEntry(row) } : { revision: 0 };
}

/**
 * One page, newest first, as the JSON text to send. Screens read the whole log again and again, so
 * the database puts the text together and nothing is parsed on the way.
 */
export async function listEntries(
  db: Queryable,
  userId: string,
  before: DateKey | undefined,
): Promise<string> {
  const { rows } = await db.query<{ items: string; nextBefore: DateKey | null }>({
    name: 'list-daily-entries',
    text: `WITH year AS (
             SELECT date, revision, entry, pg_column_size(entry) AS size FROM daily_entries
             WHERE user_id = $1 AND date < $2 ORDER BY date DESC LIMIT $3
           ), page AS (
             SELECT * FROM (
               SELECT *, sum(size) OVER (ORDER BY date DESC ROWS UNBOUNDED PRECEDING) AS size_so_far
               FROM year
             ) AS summed WHERE size_so_far - size < $4
           )
           SELECT
             coalesce(string_agg(
               '{"date":"' || date || '","revision":' || revision || ',' || substr(entry::text, 2),
               ',' ORDER BY date DESC
             ), '') AS items,
             (SELECT min(date) FROM page HAVING EXISTS (
               SELECT FROM daily_entries WHERE user_id = $1 AND date < min(page.date)
             )) AS "nextBefore"
           FROM page`,
    values: [userId, before ?? 'infinity', PAGE_SIZE, PAGE_BYTES],
  });
  const { items, nextBefore } = rows[0] as (typeof rows)[0];
  return `{"items":[${items}],"nextBefore":${JSON.stringify(nextBefore)}}`;
}

/** Stores all of the entries or, when one of the days was changed elsewhere, none. */
export async function saveEntries(
  pool: Pool,
  userId: string,
  entries: GivenEntry[],
): Promise<SavedDays> {
  await refuseTooMuch(pool, userId, entries);
  try {
    // One entry is one statement, and needs no transaction around it.
    if (entries.length === 1) return await writeEntries(pool, userId, entries);
    return await transaction(pool, async (tx) => {
      await lockDays(tx, userId);
      return writeEntries(tx, userId, entries);
    });
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    // A phone that missed the reply sends the same entries again.
    const stored = await findStored(pool, userId, entries);
    if (stored.length < entries.length) throw error;
    return stored;
  }
}

async function refuseTooMuch(db: Queryable, userId: string, entries: GivenEntry[]): Promise<void> {
  const long = entries.filter(isLong);
  if (long.length === 0) return;
  const [stored, { rows }] = await Promise.all([
    readDays(
      db,
      userId,
      long.map(({ date }) => date),
    ),
    db.query<{ isFull: boolean }>(
      `SELECT sum(pg_column_size(entry)) > $2 AS "isFull" FROM daily_entries WHERE user_id = $1`,
      [userId, MOST_BYTES],
    ),
  ]);
  // What was longer before there was a limit may stay so.
  const storedOn = (day: DateKey) => stored.find(({ date }) => date === day)?.entry;
  if (rows[0]?.isFull || long.some((entry) => isTooLong(entry, storedOn(entry.date))))
    throw new ApiError(400, 'INVALID_DAILY_ENTRY');
}

/** Keeps writers of several days from waiting for each other in a circle. */
export async function lockDays(tx: Transaction, userId: string): Promise<void> {
  await tx.query('SELECT pg_advisory_xact_lock(hashtextextended($1, 0))', [userId]);
}

/** New days and changed ones take a statement each, which reaches one machine of a distributed database. */
async function writeEntries(
  db: Queryable,
  userId: string,
  entries: GivenEntry[],
): Promise<SavedDays> {
  const added = entries.filter(({ revision }) => revision === 0);
  const changed = entries.filter(({ revision }) => revision > 0);
  const saved = [
    ...(added.length > 0 ? await addDays(db, userId, added) : []),
    ...(changed.length > 0 ? await changeDays(db, userId, changed) : []),
  ];
  if (saved.length < entries.length) throw conflict();
  return saved;
}

async function changeDays(db: Queryable, userId: string, entries: GivenEntry[]) {
  const { rows } = await db.query<SavedDays[number]>({
    name: 'change-daily-entries',
    text: `UPDATE daily_entries AS stored
           SET revision = stored.revision + 1, entry = given.entry
           FROM unnest($2::date[], $3::json[], $4::integer[]) AS given (date, entry, revision)
           WHERE user_id = $1 AND stored.date = given.date AND stored.revision = given.revision
           RETURNING stored.date, stored.revision`,
    values: [userId, ...columnsOf(entries), entries.map(({ revision }) => revision)],
  });
  return rows;
}

async function addDays(db: Queryable, userId: string, entries: GivenEntry[]) {
  const { rows } = await db.query<SavedDays[number]>({
    name: 'add-daily-entries',
    text: `INSERT INTO daily_entries (user_id, date, revision, entry)
           SELECT user_id, date, 1 + coalesce(last_revision, 0), entry
           FROM onboarding_records LEFT JOIN daily_deletions USING (user_id),
             unnest($2::date[], $3::json[]) AS given (date, entry)
           WHERE user_id = $1
           ON CONFLICT DO NOTHING
           RETURNING date, revision`,
    values: [userId, ...columnsOf(entries)],
  });
  return rows;
}

async function readDays(db: Queryable, userId: string, dates: DateKey[]): Promise<EntryRow[]> {
  const { rows } = await db.query<EntryRow>({
    name: 'read-daily-entries',
    text: `SELECT date, revision, entry FROM daily_entries
           WHERE user_id = $1 AND date = ANY ($2::date[])`,
    values: [userId, dates],
  });
  return rows;
}

/** Those of the entries that are stored just so. Compared in the database, they need not be read. */
async function findStored(
  db: Queryable,
  userId: string,
  entries: GivenEntry[],
): Promise<SavedDays> {
  const { rows } = await db.query<SavedDays[number]>(
    `SELECT stored.date, stored.revision
     FROM daily_entries AS stored
     JOIN unnest($2::date[], $3::text[]) AS given (date, entry) ON given.date = stored.date
     WHERE user_id = $1 AND stored.entry::text = given.entry`,
    [userId, ...columnsOf(entries)],
  );
  return rows;
}

const columnsOf = (entries: GivenEntry[]) => [
  entries.map(({ date }) => date),
  entries.map(contentOf),
];

/** As JSON text, which leaves out what was not logged. */
const contentOf = ({ date, revision, ...content }: GivenEntry): string => JSON.stringify(content);
