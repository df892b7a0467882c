ALTER TABLE login_codes
  -- The code before the last one: its message may come late, after she has asked for another.
  ADD COLUMN earlier_id uuid,
  ADD COLUMN earlier_hash bytea,
  -- Messages and wrong answers since her last sign-in, which the next one pays for.
  ADD COLUMN owed integer NOT NULL DEFAULT 1;
