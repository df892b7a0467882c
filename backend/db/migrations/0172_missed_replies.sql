-- Hash of the code that began the session and of the run of the app that sent it, until it has served
-- for a reply that got lost.
ALTER TABLE sessions ADD COLUMN begun_with bytea;
