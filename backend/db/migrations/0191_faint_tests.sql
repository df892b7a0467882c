-- Each look at the cycle asks for the pregnancy tests, which few days have. In place of
-- daily_entries_tests, which knows no faint line and serves the release before.
DROP INDEX CONCURRENTLY IF EXISTS daily_entries_pregnancy_tests;
CREATE INDEX CONCURRENTLY daily_entries_pregnancy_tests ON daily_entries (user_id, date)
  WHERE entry::text ~ '"symptoms":\[(?:"(?:[^"\\]|\\.)*",)*"(?:مثبت|منفی|خط کم‌رنگ)"';
