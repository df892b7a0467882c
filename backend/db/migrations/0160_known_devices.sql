-- Phones and browsers on which somebody has signed in, by the hash of a key that stays there.
CREATE TABLE known_devices (
  id bigint GENERATED ALWAYS AS IDENTITY PRIMARY KEY,
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  key_hash bytea NOT NULL,
  UNIQUE (user_id, key_hash)
);
