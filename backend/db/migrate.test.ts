import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { migrate, statementsOf } from './migrate';
import { testDatabase } from './testDatabase';

test('servers that start together on an empty database wait for each other, not in a circle', async () => {
  const { pool, url, close } = await testDatabase({ isEmpty: true });
  after(close);
  await Promise.all([1, 2, 3].map(() => migrate({ connectionString: url })));
  const { rows } = await pool.query(
    "SELECT indisvalid FROM pg_index WHERE indexrelid = 'turns_ends_at_idx'::regclass",
  );
  assert.deepEqual(rows, [{ indisvalid: true }]);
});

test('a semicolon ends a statement only where PostgreSQL sees one', () => {
  const statements = ["SELECT ';--'", 'DO $a$ BEGIN; $$;$$ END; $a$'];
  const sql = `-- CONCURRENTLY; isn't meant\n${statements.join('; -- ;\n')};\n`;
  assert.deepEqual(
    statementsOf(sql).map((statement) => statement.trim()),
    statements,
  );
});
