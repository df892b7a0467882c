import { existsSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import pg from 'pg';
import { readSettings, type Settings } from '../settings';
import { StartError } from '../startError';
import { type EmbeddedServer, sameSettings, startEmbedded } from './embedded/server';
import { migrate } from './migrate';
import { createPool, type Pool } from './pool';

type Database = { pool: Pool; close(): Promise<void> };

type Place = Pick<Settings, 'DATABASE_URL' | 'DATA_DIR'> &
  Partial<Pick<Settings, 'DATABASE_CONNECTIONS'>>;

export const embeddedFolder = (folder: string) => join(folder, 'database');

/** Whether the built-in database has been used with this DATA_DIR. */
const holdsData = (folder: string): boolean =>
  existsSync(join(embeddedFolder(folder), 'PG_VERSION'));

/** Stays in a DATA_DIR whose accounts live on in another database. */
const movedMark = (folder: string) => join(folder, 'moved');

export const markMoved = (folder: string): void =>
  writeFileSync(movedMark(folder), 'The accounts have moved to another database.\n');

export const hasUsers = async (pool: Pool): Promise<boolean> =>
  (await pool.query('SELECT FROM users LIMIT 1')).rowCount === 1;

type Opening = {
  /** Commands may share the database with a running server. */
  mayShare?: boolean;
  /** They never make a new one: they would find nobody there, and say that all is well. */
  mustExist?: boolean;
  /** Only the command that fills it takes one without accounts while those lie in DATA_DIR. */
  mayBeEmpty?: boolean;
};

/** The database of the settings, ready to use. */
export async function openDatabase(
  { DATABASE_URL: url, DATA_DIR: folder, DATABASE_CONNECTIONS: max }: Place,
  { mayShare = false, mustExist = mayShare, mayBeEmpty = false }: Opening = {},
): Promise<Database> {
  if (!url) refuseMoved(folder);
  const database = url
    ? openGiven({ connectionString: url, max })
    : await openEmbedded(embeddedFolder(folder), max, { mayShare, mustExist });
  try {
    if (mustExist) await refuseNew(database.pool);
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

/** Whoever forgets DATABASE_URL would go on with what the accounts were on the day of the move. */
function refuseMoved(folder: string): void {
  const mark = movedMark(folder);
  if (!existsSync(mark)) return;
  const wayBack = `, or delete ${mark} to go back to what they were before`;
  throw new StartError(
    `The data in DATA_DIR (${folder}) have moved: set DATABASE_URL to their new database${holdsData(folder) ? wayBack : ''}.`,
  );
}

async function refuseNew(pool: Pool): Promise<void> {
  const { rows } = await pool.query("SELECT to_regclass('migrations') IS NULL AS is_new");
  if (rows[0].is_new) throw new StartError(`The database is empty. ${sameSettings}`);
}

/** Everybody would be signed out, and begin a second account without her records. */
async function refuseToForget(pool: Pool, folder: string): Promise<void> {
  const haveMoved = existsSync(movedMark(folder));
  if (!(haveMoved || holdsData(folder)) || (await hasUsers(pool))) return;
  if (haveMoved)
    throw new StartError(
      `The database of DATABASE_URL is empty, and the data in DATA_DIR (${folder}) have moved to another one: set DATABASE_URL to that.`,
    );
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
  { mayShare, mustExist }: Opening,
): Promise<Database> {
  const server = await startEmbedded(folder, { mustExist });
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
        // Whoever moved the folder away meanwhile finds no empty one in its place.
        claim = await claimServer(await startEmbedded(folder, { mustExist: true }), 20);
        watch();
        return;
      } catch (error) {
        console.error((error as Error).message);
        await setTimeout(1000);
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
    await setTimeout(100);
  }
  await claim.end();
  return undefined;
}
