-- The phones that messages can be pushed to. A phone speaks for whoever signed in on it last.
CREATE TABLE push_devices (
  token text PRIMARY KEY,
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  platform text NOT NULL
);
CREATE INDEX ON push_devices (user_id);
