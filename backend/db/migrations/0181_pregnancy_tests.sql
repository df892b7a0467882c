-- Each look at the cycle asks for the newest pregnancy test, which few days have.
DROP INDEX CONCURRENTLY IF EXISTS daily_entries_tests;
CREATE INDEX CONCURRENTLY daily_entries_tests ON daily_entries (user_id, date)
  WHERE entry::text ~ '"symptoms":\[(?:"(?:[^"\\]|\\.)*",)*"(?:مثبت|منفی)"';
