import pg from 'pg';

/** What can run a statement: the pool itself or a transaction. */
export type Queryable = Pick<pg.Pool, 'query'>;
export type Pool = pg.Pool;
export type Transaction = pg.PoolClient;

// A day has no time zone: read as a moment it would shift by one.
pg.types.setTypeParser(pg.types.builtins.DATE, (text) => text);
pg.types.setTypeParser(pg.types.builtins.INT8, (text) => {
  const number = Number(text);
  if (!Number.isSafeInteger(number)) throw new Error('A number from the database is too large');
  return number;
});

export function createPool(connection: pg.PoolConfig): Pool {
  const pool = new pg.Pool({
    max: 16,
    connectionTimeoutMillis: 8_000,
    // A server whose machine breaks down says no goodbye: statements would wait for it for ever.
    keepAlive: true,
    keepAliveInitialDelayMillis: 10_000,
    ...connection,
  });
  // An idle connection that breaks is replaced by the pool; without a listener it would end the process.
  pool.on('error', ({ message }) => {
    if (!pool.ending) console.error(`A database connection was lost: ${message}`);
  });
  // So would one that breaks during a transaction. Its statements fail by themselves.
  pool.on('connect', (connection) => void connection.on('error', () => {}));
  return pool;
}

const settings = {
  // Whoever waits holds a connection that all others need.
  lock_timeout: '2s',
  statement_timeout: '15s',
  // Statements find their rows by key, so that one plan is right for all values. Left to itself,
  // PostgreSQL plans some of them again for every run, which takes several times as long as the run.
  plan_cache_mode: 'force_generic_plan',
};

/** Citus has to see the values, which tell it the machine, and copies all users in one go. */
const distributedSettings = {
  ...settings,
  plan_cache_mode: 'auto',
  'citus.multi_shard_modify_mode': 'sequential',
};

/**
 * The database itself remembers these for every connection: a pooler would not pass them on, or set
 * them on a connection that somebody else gets next.
 */
export async function keepSettings(db: Queryable, database: string): Promise<void> {
  const { rowCount } = await db.query("SELECT FROM pg_extension WHERE extname = 'citus'");
  for (const [name, value] of Object.entries(rowCount ? distributedSettings : settings))
    await db.query(
      `ALTER ROLE CURRENT_USER IN DATABASE ${pg.escapeIdentifier(database)} SET ${name} = '${value}'`,
    );
}

/** For the rest of a transaction that takes its time, such as a migration. */
export const liftLimits = 'SET LOCAL statement_timeout = 0; SET LOCAL lock_timeout = 0';

/** Everything that the work does is kept, or nothing of it. */
export async function transaction<Result>(
  pool: Pool,
  work: (tx: Transaction) => Promise<Result>,
): Promise<Result> {
  const tx = await pool.connect();
  let isBroken = false;
  try {
    await tx.query('BEGIN');
    const result = await work(tx);
    // After a failed statement COMMIT rolls back without an error of its own.
    const { command } = await tx.query('COMMIT');
    if (command !== 'COMMIT') throw new Error('The transaction was rolled back');
    return result;
  } catch (error) {
    await tx.query('ROLLBACK').catch(() => {
      isBroken = true;
    });
    throw error;
  } finally {
    tx.release(isBroken);
  }
}

/** A number too large for its column, a text too long for its index or with characters that no column takes. */
const unstorable = new Set(['22003', '22021', '22P02', '22P05', '54000']);

export const isUnstorable = (error: unknown): boolean =>
  error instanceof pg.DatabaseError && unstorable.has(error.code ?? '');

/** Lost or refused connections, exhausted resources, stopped statements, locks held too long. */
const unavailable = /^(08|40|53|55P03|57|ECONN|EHOST|EPIPE|ETIMEDOUT)/;
/** What the pool says in its own words. */
const noConnection = /^(Connection terminated|timeout exceeded|Client .* not queryable)/;

/** The database did not get to it; whether a change was kept then is not known. */
export const isUnavailable = ({ code, message }: NodeJS.ErrnoException): boolean =>
  code ? unavailable.test(code) : noConnection.test(message);

/** Somebody's record was to be kept after her account had gone. */
export const isOwnerGone = (error: unknown): boolean =>
  error instanceof pg.DatabaseError && error.code === '23503';

export const isUniqueViolation = (error: unknown): boolean =>
  error instanceof pg.DatabaseError && error.code === '23505';
