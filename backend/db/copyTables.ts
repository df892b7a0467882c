import { pipeline } from 'node:stream/promises';
import { from as copyIn, to as copyOut } from 'pg-copy-streams';
import { liftLimits, type Pool, type Transaction, transaction } from './pool';

/**
 * Copies all rows into a database of the same release that is still empty: all of them, or none.
 * Gives how many went into each table.
 */
export const copyTables = (source: Pool, target: Pool): Promise<Map<string, number>> =>
  transaction(source, (reader) =>
    transaction(target, async (writer) => {
      await reader.query(liftLimits);
      await writer.query(liftLimits);
      // In the order in which they were made: rows refer to those of older tables.
      const { rows: tables } = await reader.query<{ name: string }>(
        `SELECT relname AS name FROM pg_class
         WHERE relnamespace = 'public'::regnamespace AND relkind = 'r' AND relname <> 'migrations'
         ORDER BY oid`,
      );
      const copied = new Map<string, number>();
      for (const { name } of tables) {
        await pipeline(
          reader.query(copyOut(`COPY ${name} TO STDOUT`)),
          writer.query(copyIn(`COPY ${name} FROM STDIN`)),
        );
        const count = await countRows(reader, name);
        const found = await countRows(writer, name);
        if (found !== count) throw new Error(`Of ${count} rows in ${name}, ${found} arrived.`);
        copied.set(name, count);
      }
      const { rows: counters } = await writer.query<{ table: string; column: string }>(
        `SELECT table_name AS table, column_name AS column FROM information_schema.columns
         WHERE table_schema = 'public' AND is_identity = 'YES'`,
      );
      for (const { table, column } of counters)
        await writer.query(
          `SELECT setval(pg_get_serial_sequence('${table}', '${column}'), max(${column})) FROM ${table}`,
        );
      return copied;
    }),
  );

async function countRows(tx: Transaction, table: string): Promise<number> {
  const { rows } = await tx.query<{ count: number }>(`SELECT count(*) FROM ${table}`);
  return rows[0]?.count ?? 0;
}
