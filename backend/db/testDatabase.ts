import { createHash, randomBytes } from 'node:crypto';
import { tmpdir, userInfo } from 'node:os';
import { join } from 'node:path';
import pg from 'pg';
import { startEmbedded } from './embedded/server';
import { migrate, migrations } from './migrate';
import { createPool, keepSettings, type Pool } from './pool';
import { distribute, distribution, findMachines, joinMachines, runOn } from './testCluster';

/**
 * One server for all test files of this checkout that run side by side: its programs go with the
 * checkout. Nothing in it has to survive a crash.
 */
const checkout = createHash('sha256')
  .update(import.meta.dirname)
  .digest('hex')
  .slice(0, 8);
const folder = join(tmpdir(), `kelva-tests-${userInfo().uid}-${checkout}`);
const quick = {
  fsync: 'off',
  synchronous_commit: 'off',
  full_page_writes: 'off',
  max_connections: '400',
};

/** Databases lie on one machine, or on all those of a cluster that CITUS_URL names. */
type Server = { leader: string; machines: string[]; stop?(): Promise<void> };
type TestDatabase = { pool: Pool; url: string; close(): Promise<void> };

/** Tests that run side by side in one process would all make the server at once. */
let lastVisit: Promise<unknown> = Promise.resolve();

/** A fresh database of one's own, with every migration applied. */
export async function testDatabase({ isEmpty = false } = {}): Promise<TestDatabase> {
  const visiting = lastVisit.then(visit);
  lastVisit = visiting.catch(() => {});
  const { server, visitor } = await visiting;
  const template = await ensureTemplate(server, visitor).catch(async (error) => {
    // Else this process would go on, and all others wait for it.
    await visitor.end();
    throw error;
  });
  const name = newName();
  if (isEmpty) await createEmpty(server, name);
  else await everywhere(server, `CREATE DATABASE ${name} TEMPLATE ${template}`);
  await keepSettings(visitor, name);
  const url = addressOf(server.leader, name);
  const pool = createPool({ connectionString: url });
  return {
    pool,
    url,
    async close() {
      await pool.end();
      await leave(server, visitor, template);
    },
  };
}

const newName = () => `test_${randomBytes(8).toString('hex')}`;

function addressOf(machine: string, database: string): string {
  const address = new URL(machine);
  address.pathname = database;
  return address.href;
}

async function everywhere({ machines }: Server, ...statements: string[]): Promise<void> {
  for (const machine of machines) await runOn(machine, ...statements);
}

/** Citus stays connected to each database, which could be neither copied nor dropped then. */
const closing = (database: string) => [
  `UPDATE pg_database SET datallowconn = false WHERE datname = '${database}'`,
  `SELECT pg_terminate_backend(pid) FROM pg_stat_activity WHERE datname = '${database}'`,
];

async function openServer(): Promise<Server> {
  const { CITUS_URL: cluster } = process.env;
  if (cluster) return { leader: cluster, machines: await findMachines(cluster) };
  const { connection, stop } = await startEmbedded(folder, { settings: quick });
  const place = new URLSearchParams({ host: `${connection.host}`, user: `${connection.user}` });
  const leader = `postgres:///${connection.database}?${place}`;
  return { leader, machines: [leader], stop };
}

/** Every test file holds the visitors' lock; whoever gets it alone is the last to leave. */
async function visit(): Promise<{ server: Server; visitor: pg.Client }> {
  for (let attempt = 0; ; attempt += 1) {
    const server = await openServer();
    const visitor = new pg.Client(server.leader);
    visitor.on('error', () => {});
    try {
      await visitor.connect();
      await visitor.query("SELECT pg_advisory_lock_shared(hashtext('visitors'))");
      return { server, visitor };
    } catch (error) {
      // The last visitor was just closing the door.
      if (attempt === 10) throw error;
    }
  }
}

async function leave(server: Server, visitor: pg.Client, template: string): Promise<void> {
  await visitor.query("SELECT pg_advisory_unlock_shared(hashtext('visitors'))");
  const { rows } = await visitor.query(
    "SELECT pg_try_advisory_lock(hashtext('visitors')) AS is_last",
  );
  if (rows[0].is_last) {
    // Together with what cancelled runs and earlier migrations left behind.
    const left = await visitor.query(
      "SELECT datname FROM pg_database WHERE datname ~ '^(test|template)_' AND datname <> $1",
      [template],
    );
    await everywhere(
      server,
      ...left.rows.flatMap(({ datname }) => [
        ...closing(datname),
        `DROP DATABASE IF EXISTS ${datname}`,
      ]),
    );
    await server.stop?.();
  }
  await visitor.end();
}

async function ensureTemplate(server: Server, visitor: pg.Client): Promise<string> {
  const state = createHash('sha256')
    .update(JSON.stringify([migrations(), distribution]))
    .digest('hex');
  const template = `template_${state.slice(0, 16)}`;
  await visitor.query("SELECT pg_advisory_lock(hashtext('template'))");
  const found = await visitor.query('SELECT FROM pg_database WHERE datname = $1', [template]);
  if (found.rowCount === 0) {
    const unfinished = newName();
    const url = addressOf(server.leader, unfinished);
    await createEmpty(server, unfinished);
    await migrate({ connectionString: url });
    if (server.machines.length > 1) await distribute(url);
    await everywhere(
      server,
      ...closing(unfinished),
      // Left by a run that was cut off between two machines.
      `DROP DATABASE IF EXISTS ${template}`,
      `ALTER DATABASE ${unfinished} RENAME TO ${template}`,
    );
  }
  await visitor.query("SELECT pg_advisory_unlock(hashtext('template'))");
  return template;
}

async function createEmpty(server: Server, name: string): Promise<void> {
  await everywhere(server, `CREATE DATABASE ${name}`);
  if (server.machines.length > 1)
    await joinMachines(server.machines.map((machine) => addressOf(machine, name)));
}
