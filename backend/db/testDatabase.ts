import { createHash, randomBytes } from 'node:crypto';
import { tmpdir, userInfo } from 'node:os';
import { join } from 'node:path';
import pg from 'pg';
import { type EmbeddedServer, startEmbedded } from './embedded';
import { migrate, migrations } from './migrate';
import { createPool, keepSettings, type Pool } from './pool';

/** One server for all test files that run side by side. Nothing in it has to survive a crash. */
const folder = join(tmpdir(), `kelva-tests-${userInfo().uid}`);
const quick = {
  fsync: 'off',
  synchronous_commit: 'off',
  full_page_writes: 'off',
  max_connections: '400',
};

type TestDatabase = { pool: Pool; connection: pg.ClientConfig; close(): Promise<void> };

/** A fresh database of one's own, with every migration applied. */
export async function testDatabase(): Promise<TestDatabase> {
  const { server, visitor } = await visit();
  const template = await ensureTemplate(server, visitor);
  const name = `test_${randomBytes(8).toString('hex')}`;
  await visitor.query(`CREATE DATABASE ${name} TEMPLATE ${template}`);
  await keepSettings(visitor, name);
  const connection = { ...server.connection, database: name };
  const pool = createPool(connection);
  return {
    pool,
    connection,
    async close() {
      await pool.end();
      await leave(server, visitor, template);
    },
  };
}

/** Every test file holds the visitors' lock; whoever gets it alone is the last to leave. */
async function visit(): Promise<{ server: EmbeddedServer; visitor: pg.Client }> {
  for (let attempt = 0; ; attempt += 1) {
    const server = await startEmbedded(folder, quick);
    const visitor = new pg.Client(server.connection);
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

async function leave(server: EmbeddedServer, visitor: pg.Client, template: string): Promise<void> {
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
    for (const { datname } of left.rows) await visitor.query(`DROP DATABASE ${datname}`);
    await server.stop();
  }
  await visitor.end();
}

async function ensureTemplate(server: EmbeddedServer, visitor: pg.Client): Promise<string> {
  const state = createHash('sha256').update(JSON.stringify(migrations())).digest('hex');
  const template = `template_${state.slice(0, 16)}`;
  await visitor.query("SELECT pg_advisory_lock(hashtext('template'))");
  const found = await visitor.query('SELECT FROM pg_database WHERE datname = $1', [template]);
  if (found.rowCount === 0) {
    const unfinished = `test_${randomBytes(8).toString('hex')}`;
    await visitor.query(`CREATE DATABASE ${unfinished}`);
    await migrate({ ...server.connection, database: unfinished });
    await visitor.query(`ALTER DATABASE ${unfinished} RENAME TO ${template}`);
  }
  await visitor.query("SELECT pg_advisory_unlock(hashtext('template'))");
  return template;
}
