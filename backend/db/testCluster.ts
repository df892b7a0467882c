import { readFileSync } from 'node:fs';
import pg from 'pg';
import { statementsOf } from './migrate';

export const distribution = readFileSync(new URL('distribute.sql', import.meta.url), 'utf8');

export async function runOn(address: string, ...statements: string[]): Promise<pg.QueryResult[]> {
  const client = new pg.Client(address);
  await client.connect();
  try {
    const results: pg.QueryResult[] = [];
    for (const statement of statements) results.push(await client.query(statement));
    return results;
  } finally {
    await client.end();
  }
}

/**
 * The machines of a Citus cluster, by the address of a database that knows them. The one that leads
 * them is the last: what has been done there was done everywhere.
 */
export async function findMachines(known: string): Promise<string[]> {
  const [found] = await runOn(
    known,
    'SELECT nodename AS host, nodeport AS port FROM pg_dist_node ORDER BY groupid DESC',
  );
  return (found?.rows ?? []).map(({ host, port }) => {
    const address = new URL(known);
    address.host = `${host}:${port}`;
    return address.href;
  });
}

/** Lets the databases of one name, one on each machine, know each other. */
export async function joinMachines(addresses: string[]): Promise<void> {
  for (const address of addresses) await runOn(address, 'CREATE EXTENSION citus');
  const [leader = '', ...others] = addresses.toReversed();
  const name = (address: string) => `'${new URL(address).hostname}', ${new URL(address).port}`;
  await runOn(
    leader,
    `SELECT citus_set_coordinator_host(${name(leader)})`,
    ...others.map((other) => `SELECT citus_add_node(${name(other)})`),
  );
}

export const distribute = (address: string) => runOn(address, ...statementsOf(distribution));
