import { existsSync } from 'node:fs';
import { join } from 'node:path';
import pg from 'pg';
import { readSettings, type Settings } from '../settings';
import { StartError } from '../startError';
import { type EmbeddedServer, startEmbedded } from './embedded';
import { migrate } from './migrate';
import { createPool, type Pool } from './pool';

type Database = { pool: Pool; close(): Promise<void> };

type Place = Pick<Settings, 'DATABASE_URL' | 'DATA_DIR'> &
  Partial<Pick<Settings, 'DATABASE_CONNECTIONS'>>;

const embeddedFolder = (folder: string) => join(folder, 'database');

/** Whether the built-in database has been used with this DATA_DIR. */
export const holdsData = (folder: string): boolean =>
  existsSync(join(embeddedFolder(folder), 'PG_VERSION'));

export const hasUsers = async (pool: Pool): Promise<boolean> =>
  (await pool.query('SELECT FROM users LIMIT 1')).rowCount === 1;

/**
 * The database of the settings, ready to use. Only commands may share it with a running server, and
 * only the one that fills it takes one that is empty while the accounts lie in DATA_DIR.
 */
export async function openDatabase(
  { DATABASE_URL: url, DATA_DIR: folder, DATABASE_CONNECTIONS: max }: Place,
  { mayShare = false, mayBeEmpty = false } = {},
): Promise<Database> {
  const database = url
    ? openGiven({ connectionString: url, max })
    : await openEmbedded(embeddedFolder(folder), max, mayShare);
  try {
    await migrate(database.pool.options);
    if (url && !mayBeEmpty) await refuseToForget(database.pool, folder);
    return database;
  } catch (error) {
    await database.close();
    if (error instanceof StartError) throw error;
    const name = url ? 'DATABASE_URL' : `The database in ${folder}`;
    throw new StartError(`${name} does not work: ${(error as Error).message}`);
  }
}

/** Everybody would be signed out, and begin a second account without her records. */
async function refuseToForget(pool: Pool, folder: string): Promise<void> {
  if (!holdsData(folder) || (await hasUsers(pool))) return;
  const former = await openDatabase({ DATA_DIR: folder }, { mayShare: true });
  if (await hasUsers(former.pool).finally(former.close))
    throw new StartError(
      `The database of DATABASE_URL is empty, and all accounts lie in DATA_DIR (${folder}). Copy them with "npm run copy-database -w backend", or set DATA_DIR to another folder to begin without them.`,
    );
}

/** Lends the database of the settings to a command, which ends when it is done or has failed. */
export async function withDatabase(work: (pool: Pool) => Promise<void>): Promise<void> {
  const { pool, close } = await openDatabase(readSettings(), { mayShare: true });
  await work(pool).finally(close);
}

function openGiven(connection: pg.PoolConfig): Database {
  const pool = createPool(connection);
  return { pool, close: () => pool.end() };
}

async function openEmbedded(
  folder: string,
  max: number | undefined,
  mayShare: boolean,
): Promise<Database> {
  const server = await startEmbedded(folder);
  if (server.folder !== folder)
    console.log(`The data lies in ${server.folder}; ${folder} only leads there.`);
  const attempts = mayShare ? 1 : 20;
  let claim = await claimServer(server, attempts).catch(async () =>
    // Another process was just stopping the server.
    claimServer(await startEmbedded(folder), attempts),
  );
  if (!claim && !mayShare)
    throw new StartError(
      `Another back end is using the data in ${folder}: stop it, or set DATA_DIR to another folder.`,
    );
  const pool = createPool({ ...server.connection, max });

  let isClosing = false;
  let restart: Promise<void> | undefined;
  /** The system may end the server, for instance when memory or the disk run out. */
  async function startAgain() {
    if (!isClosing) console.error('The database has stopped and is started again.');
    while (!isClosing) {
      try {
        claim = await claimServer(await startEmbedded(folder), 20);
        watch();
        return;
      } catch (error) {
        console.error((error as Error).message);
      }
    }
  }
  function watch() {
    claim?.once('end', () => {
      restart = startAgain();
    });
  }
  watch();

  return {
    pool,
    async close() {
      isClosing = true;
      // A server that is just being started would come up after it was stopped.
      await restart;
      await pool.end();
      // The claim ends with the server, so that nobody claims one that is about to stop.
      if (claim) await server.stop();
      // Told to stop by somebody else, the server waits for the last who is connected.
      await claim?.end();
    },
  };
}

/** Whoever holds the claim stops the server. It ends with its process, however that ends. */
async function claimServer(
  { connection }: EmbeddedServer,
  attempts: number,
): Promise<pg.Client | undefined> {
  const claim = new pg.Client(connection);
  claim.on('error', () => {});
  await claim.connect();
  for (let attempt = 0; attempt < attempts; attempt += 1) {
    const { rows } = await claim.query("SELECT pg_try_advisory_lock(hashtext('owner')) AS is_mine");
    if (rows[0].is_mine) return claim;
    // The server may not yet have noticed that an earlier process was killed.
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  await claim.end();
  return undefined;
}
