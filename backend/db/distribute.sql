-- Spreads a filled database over the machines that its Citus knows: what somebody entered lies
-- together on one of them, users on all of them, the rest on the first.
SET client_min_messages = warning;
BEGIN;
SET LOCAL citus.multi_shard_modify_mode = 'sequential';
SELECT create_reference_table('users');
SELECT create_distributed_table(name, 'user_id')
FROM unnest(ARRAY[
  'onboarding_records', 'account_contexts', 'cycle_journals', 'daily_entries', 'daily_deletions',
  'bookmarks', 'reading_history'
]) AS name;
-- The first machine would keep what has gone to the others.
SELECT truncate_local_data_after_distributing_table(table_name) FROM citus_tables
WHERE citus_table_type = 'distributed';

-- The tables that stay were made anew, and would count from 1 again.
DO $$
DECLARE counted record;
BEGIN
  FOR counted IN SELECT table_name AS place, column_name AS number FROM information_schema.columns
    WHERE table_schema = 'public' AND is_identity = 'YES'
  LOOP
    EXECUTE format(
      'SELECT setval(pg_get_serial_sequence(%1$L, %2$L), max(%2$I)) FROM %1$I',
      counted.place, counted.number
    );
  END LOOP;
END $$;
COMMIT;
