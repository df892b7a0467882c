-- Snapshots are kept compressed, as they are sent: the next read makes each of them anew.
UPDATE cycle_journals SET snapshot_day = NULL;
ALTER TABLE cycle_journals DROP COLUMN snapshot, ADD COLUMN snapshot bytea;
ALTER TABLE cycle_journals ALTER COLUMN snapshot SET STORAGE EXTERNAL;
