import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { migrate } from './migrate';
import { testDatabase } from './testDatabase';

test('servers that start together on an empty database wait for each other, not in a circle', async () => {
  const { pool, connection, close } = await testDatabase();
  after(close);
  await pool.query('DROP SCHEMA public CASCADE; CREATE SCHEMA public');
  await Promise.all([1, 2, 3].map(() => migrate(connection)));
  const { rows } = await pool.query(
    "SELECT indisvalid FROM pg_index WHERE indexrelid = 'turns_ends_at_idx'::regclass",
  );
  assert.deepEqual(rows, [{ indisvalid: true }]);
});
