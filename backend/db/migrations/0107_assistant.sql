CREATE TABLE assistant_records (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  revision integer NOT NULL,
  settings json NOT NULL,
  memories json NOT NULL
);

CREATE TABLE assistant_threads (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  -- Made by the phone.
  id text NOT NULL,
  updated_at timestamptz NOT NULL,
  -- What lists show of it, so that they need not read all messages.
  summary json NOT NULL,
  thread json NOT NULL,
  PRIMARY KEY (user_id, id)
);
CREATE INDEX ON assistant_threads (updated_at);
