CREATE TABLE users (
  id uuid PRIMARY KEY DEFAULT gen_random_uuid(),
  phone text UNIQUE,
  google_id text UNIQUE,
  google_address text,
  display_name text NOT NULL DEFAULT '',
  profile_revision integer NOT NULL DEFAULT 1,
  theme text,
  settings_revision integer NOT NULL DEFAULT 1,
  created_at timestamptz NOT NULL,
  CHECK (phone IS NOT NULL OR google_id IS NOT NULL)
);

-- One sign-in on one device. It ends by a sign-out, or when it was not renewed for long.
CREATE TABLE sessions (
  id bigint GENERATED ALWAYS AS IDENTITY PRIMARY KEY,
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  expires_at timestamptz NOT NULL
);
CREATE INDEX ON sessions (user_id);
CREATE INDEX ON sessions (expires_at);

-- Tokens are kept as hashes alone. A renewal adds a pair; the older ones go once the new one was used.
CREATE TABLE token_pairs (
  id bigint GENERATED ALWAYS AS IDENTITY PRIMARY KEY,
  session_id bigint NOT NULL REFERENCES sessions ON DELETE CASCADE,
  access_hash bytea NOT NULL UNIQUE,
  access_expires_at timestamptz NOT NULL,
  refresh_hash bytea UNIQUE
);
CREATE INDEX ON token_pairs (session_id);

-- The one live code of a phone number.
CREATE TABLE login_codes (
  phone text PRIMARY KEY,
  id uuid NOT NULL,
  code_hash bytea NOT NULL,
  tries integer NOT NULL DEFAULT 0,
  resend_at timestamptz NOT NULL,
  expires_at timestamptz NOT NULL
);

CREATE TABLE used_google_tokens (
  token_hash bytea PRIMARY KEY,
  expires_at timestamptz NOT NULL
);

-- How often something was done in a span of time, by a key that names who and what.
CREATE TABLE turns (
  key text PRIMARY KEY,
  count integer NOT NULL,
  ends_at timestamptz NOT NULL
);

-- Her answers in onboarding and the health profile.
CREATE TABLE onboarding_records (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  revision integer NOT NULL DEFAULT 1,
  step text NOT NULL DEFAULT 'self-use',
  answers json NOT NULL DEFAULT '{}',
  saved_experiences json NOT NULL DEFAULT '{}',
  completed_at timestamptz,
  -- The last revision of the account context; it grows on over a deletion.
  context_revision integer NOT NULL DEFAULT 0
);

-- Which mode of life she was in, and since when. The newest revision is the one in force.
CREATE TABLE account_contexts (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  revision integer NOT NULL,
  id uuid NOT NULL,
  mode text NOT NULL,
  life_stage text NOT NULL,
  hormonal_method text NOT NULL,
  last_menstrual_period date,
  pregnancy_dating json,
  pregnancy_exit json,
  effective_from date NOT NULL,
  PRIMARY KEY (user_id, revision)
);
