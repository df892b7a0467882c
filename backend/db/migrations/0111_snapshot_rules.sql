-- Which rules made the snapshot: releases with different ones may run side by side.
ALTER TABLE cycle_journals ADD COLUMN snapshot_rules text;
