-- What she would let a companion see.
CREATE TABLE partner_settings (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  scopes text[] NOT NULL,
  wellbeing text,
  revision integer NOT NULL
);

CREATE TABLE partner_invites (
  owner_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  code_hash bytea NOT NULL UNIQUE,
  expires_at timestamptz NOT NULL
);

-- Nobody has more than one link, on whichever side.
CREATE TABLE partner_links (
  id uuid PRIMARY KEY DEFAULT gen_random_uuid(),
  owner_id uuid NOT NULL UNIQUE REFERENCES users ON DELETE CASCADE,
  companion_id uuid NOT NULL UNIQUE REFERENCES users ON DELETE CASCADE,
  -- The code that made it: whoever sends it again, because the answer was lost, is already there.
  code_hash bytea NOT NULL
);
