-- The positive pregnancy test that the snapshot knows of: it is logged in the diary, not in the journal.
ALTER TABLE cycle_journals ADD COLUMN snapshot_test date;
