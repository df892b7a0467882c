-- Turns that have ended are found without reading all of them.
DROP INDEX CONCURRENTLY IF EXISTS turns_ends_at_idx;
CREATE INDEX CONCURRENTLY turns_ends_at_idx ON turns (ends_at);
