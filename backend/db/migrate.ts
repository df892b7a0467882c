import { readdirSync, readFileSync } from 'node:fs';
import { type Pool, transaction } from './pool';

const folder = new URL('migrations/', import.meta.url);

type Migration = { name: string; sql: string };

export const migrations = (): Migration[] =>
  readdirSync(folder)
    .filter((name) => name.endsWith('.sql'))
    .sort()
    .map((name) => ({ name, sql: readFileSync(new URL(name, folder), 'utf8') }));

/** Applies every migration that the database has not seen, all of them or none. */
export async function migrate(pool: Pool): Promise<void> {
  await transaction(pool, async (tx) => {
    // Two servers that start together take turns.
    await tx.query("SELECT pg_advisory_xact_lock(hashtext('migrations'))");
    await tx.query('CREATE TABLE IF NOT EXISTS migrations (name text PRIMARY KEY)');
    const { rows } = await tx.query<{ name: string }>('SELECT name FROM migrations');
    const applied = new Set(rows.map(({ name }) => name));
    for (const { name, sql } of migrations()) {
      if (applied.has(name)) continue;
      await tx.query(sql);
      await tx.query('INSERT INTO migrations (name) VALUES ($1)', [name]);
    }
  });
}
