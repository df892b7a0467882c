-- What the snapshot knows of the pregnancy tests in the diary. Earlier releases go on with snapshot_test.
ALTER TABLE cycle_journals ADD COLUMN snapshot_signs text;
