CREATE TABLE support_tickets (
  id uuid PRIMARY KEY DEFAULT gen_random_uuid(),
  number integer GENERATED ALWAYS AS IDENTITY UNIQUE,
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  topic text NOT NULL,
  status text NOT NULL,
  -- The phone she wrote from and the help articles she had read, for whoever answers.
  device jsonb NOT NULL,
  viewed_help text[] NOT NULL,
  updated_at timestamptz NOT NULL,
  -- Answers up to here have been seen.
  read_at timestamptz NOT NULL
);
CREATE INDEX ON support_tickets (user_id, updated_at DESC);

CREATE TABLE support_messages (
  id bigint GENERATED ALWAYS AS IDENTITY PRIMARY KEY,
  ticket_id uuid NOT NULL REFERENCES support_tickets ON DELETE CASCADE,
  author text NOT NULL,
  body text NOT NULL,
  help_article_id text,
  created_at timestamptz NOT NULL
);
CREATE INDEX ON support_messages (ticket_id, id);

-- The last word of each reader on an article.
CREATE TABLE help_feedback (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  article_id text NOT NULL,
  helpful boolean NOT NULL,
  reason text,
  given_at timestamptz NOT NULL,
  PRIMARY KEY (user_id, article_id)
);

-- Searches that found nothing, without who searched: what help is still to be written.
CREATE TABLE help_misses (
  query text PRIMARY KEY,
  count integer NOT NULL,
  last_at timestamptz NOT NULL
);
