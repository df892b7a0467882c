-- The code before the last one: its message may come late, after she has asked for another.
ALTER TABLE login_codes ADD COLUMN earlier_id uuid, ADD COLUMN earlier_hash bytea;
