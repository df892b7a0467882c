-- A phone is reached for as long as she is signed in on it, also when it could not say that she left.
ALTER TABLE push_devices ADD COLUMN session_id bigint REFERENCES sessions ON DELETE CASCADE;
CREATE INDEX ON push_devices (session_id);
